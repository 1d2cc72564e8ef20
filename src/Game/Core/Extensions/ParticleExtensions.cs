namespace Game.Core.Extensions;

public static class ParticleExtensions
{
    /// <summary>Starts every emitter at or below the object anew.</summary>
    public static void PlayParticles(this Node obj)
    {
        foreach (Emitter emitter in obj.GetAll<Emitter>())
            emitter.Restart();
    }

    /// <summary>Ends every emitter at or below the object. What is out already finishes its life.</summary>
    public static void StopParticles(this Node obj)
    {
        foreach (Emitter emitter in obj.GetAll<Emitter>())
            emitter.Stop();
    }
}
