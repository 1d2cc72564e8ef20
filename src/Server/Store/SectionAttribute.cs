namespace Server.Store;

/// <summary>
/// A part of what is known about a player, such as his mail or his quests: a class with public fields. A new field begins
/// with the value that the class gives it, also for players who were here before it.
/// </summary>
/// <param name="name">Under which it is stored. It must never change.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SectionAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
