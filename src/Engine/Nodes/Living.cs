namespace Engine.Nodes;

/// <summary>Something that can be destroyed while others still hold a reference to it.</summary>
public interface ILiving
{
    bool Exists { get; }
}

/// <summary>Turns a kept reference into null once the thing behind it is destroyed.</summary>
public static class Living
{
    extension<T>(T? thing) where T : class, ILiving
    {
        public T? Live => thing is { Exists: true } ? thing : null;
    }
}
