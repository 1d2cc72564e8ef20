namespace Game.UI.Windows;

/// <summary>The row of the window table that says where the window's template is.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class WindowAttribute(int id) : Attribute
{
    public int Id { get; } = id;
}
