namespace Shared.Rows;

/// <summary>When a window is made ahead of its first use.</summary>
public enum PreLoadType
{
    None,
    Always,
    Lobby,
    Stage,
}
