namespace Dev;

/// <summary>Something that we do ourselves with the game. Every class of this kind shows up in the list by itself.</summary>
public interface ICommand
{
    string Name { get; }

    /// <summary>What it is for and, in brackets, what may follow its name. Options not named here are refused.</summary>
    string Help { get; }

    /// <summary>Gives the exit code: 0 when all is well.</summary>
    int Run(string[] arguments);
}
