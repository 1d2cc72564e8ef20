namespace Game.Core;

/// <summary>A plain service of which every app has one, made when first asked for.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    public static T Instance => App.Current.Service<T>();

    /// <summary>Whether the service was asked for before. Asking this doesn't make it.</summary>
    public static bool IsInstance() => App.Current.ServiceOrNone<T>() != null;
}
