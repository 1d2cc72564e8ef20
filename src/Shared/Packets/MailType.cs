namespace Shared.Packets;

/// <summary>What a letter is.</summary>
public enum MailType : short
{
    SYSTEM_MAIL = 0,
    SEND_OPERATION_TOOL = 2,
    USER_MESSAGE = 3,
    INVITE_GUILD = 4,
}
