namespace Game.Core.Extensions;

public static class ReflectionExtension
{
    /// <summary>Every loaded class that derives from the type, at whatever distance.</summary>
    public static Type[] GetAllDerivedTypes(this AppDomain aAppDomain, Type aType) =>
    [
        .. aAppDomain.GetAssemblies().SelectMany(assembly => assembly.GetTypes()).Where(type => type.IsSubclassOf(aType)),
    ];
}
