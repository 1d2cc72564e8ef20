namespace Game.UI.Messages;

// The program.
/// <summary>The back key.</summary>
public sealed class EventEscape : UIEventObjectBase;
public sealed class EventLangueChange : UIEventObjectBase;
public sealed class EventInternet : UIEventObjectBase;
public sealed class EventLocalMode : UIEventObjectBase;
public sealed class EventGameCenterLogin : UIEventObjectBase;
public sealed class EventConnectedPlatform : UIEventObjectBase;
public sealed class EventSceneExit : UIEventObjectBase;
public sealed class DebugLogEvent : UIEventObjectBase;

// Windows.
/// <summary>Carries <see cref="UICloseData"/>.</summary>
public sealed class UICloseEvent : UIEventObjectBase;

/// <summary>Carries <see cref="UIActiveBannerData"/>.</summary>
public sealed class UIActiveBannerEvent : UIEventObjectBase;

// Goods and offers.
public sealed class EventGoodsChange : UIEventObjectBase;

/// <summary>Carries <see cref="GiftsTakenData"/>.</summary>
public sealed class EventGiftsTaken : UIEventObjectBase;
public sealed class EventFreeGoldAdCount : UIEventObjectBase;
public sealed class EventFreeContinueAdCount : UIEventObjectBase;
public sealed class EventSpecialOfferRefresh : UIEventObjectBase;
public sealed class EventShopBuyRemoveItem : UIEventObjectBase;

// The town.
public sealed class EventStageReady : UIEventObjectBase;
public sealed class EventLimitedBtn : UIEventObjectBase;
public sealed class EventFloorBtn : UIEventObjectBase;

/// <summary>Carries a <see cref="BoolEventData"/>: whether the town is zoomed.</summary>
public sealed class EventFloorZoom : UIEventObjectBase;
public sealed class EventFloorDirectStepFinish : UIEventObjectBase;
public sealed class EventOpenMapDeco : UIEventObjectBase;

/// <summary>Carries a <see cref="BoolEventData"/>.</summary>
public sealed class EventStoryShow : UIEventObjectBase;
public sealed class EventChangeSubMission : UIEventObjectBase;

// Stages.
/// <summary>Carries an <see cref="IntEventData"/>: the charge in percent.</summary>
public sealed class EventSkillProgress : UIEventObjectBase;

/// <summary>Carries an <see cref="IntEventData"/>: the charge in percent.</summary>
public sealed class EventSkillProgressRefresh : UIEventObjectBase;

/// <summary>Carries a <see cref="BoolEventData"/>: whether many blocks charged at once.</summary>
public sealed class EventSkillCharge : UIEventObjectBase;
public sealed class EventSkillInput : UIEventObjectBase;
public sealed class EventSkillCancel : UIEventObjectBase;
public sealed class EventSkillItemRefresh : UIEventObjectBase;

/// <summary>Carries <see cref="ExpressionData"/>.</summary>
public sealed class EventChangeExpression : UIEventObjectBase;

/// <summary>Carries an <see cref="IntEventData"/>: the frame's mode.</summary>
public sealed class EventStageFrameMode : UIEventObjectBase;

/// <summary>Carries <see cref="StageTextData"/>.</summary>
public sealed class EventStageText : UIEventObjectBase;
public sealed class EventStageHandleInputPress : UIEventObjectBase;
public sealed class EventStageHandleInputDrag : UIEventObjectBase;
public sealed class EventStageHandleInputTouch : UIEventObjectBase;

// Badges.
public sealed class EventBadgeRefresh : UIEventObjectBase;
public sealed class EventQuestBadge : UIEventObjectBase;
public sealed class EventInventoryBadge : UIEventObjectBase;
public sealed class EventFriendBadge : UIEventObjectBase;
public sealed class EventMailBadge : UIEventObjectBase;
public sealed class EventAttendBadge : UIEventObjectBase;
public sealed class FreeItemCharacterBadge : UIEventObjectBase;
public sealed class FreeItemHartBadge : UIEventObjectBase;
public sealed class FreeItemGoldBadge : UIEventObjectBase;
public sealed class FreeItemDiamondBadge : UIEventObjectBase;
public sealed class FreeItemPackageBadge : UIEventObjectBase;

// Guilds.
public sealed class EventGuildRefresh : UIEventObjectBase;
public sealed class EventGuildBadgeRefresh : UIEventObjectBase;
public sealed class EventGuildChatRefresh : UIEventObjectBase;
