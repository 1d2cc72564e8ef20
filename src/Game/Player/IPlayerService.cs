namespace Game.Player;

/// <summary>A service that knows things of the player.</summary>
public interface IPlayerService
{
    /// <summary>Forgets him. Somebody else may sign in next.</summary>
    void Forget();

    /// <summary>Lets every service forget the player, as a logout does.</summary>
    static void ForgetAll()
    {
        foreach (IPlayerService service in App.Current.ServicesThatAre<IPlayerService>())
            service.Forget();
    }
}
