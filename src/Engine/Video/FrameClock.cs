using System.Diagnostics;

namespace Engine.Video;

/// <summary>
/// Tells a film's place from the frames that are shown, since the decoder only knows how far it has read. It isn't
/// guarded against other threads.
/// </summary>
internal sealed class FrameClock
{
    /// <summary>After this many seconds without a frame, the film has come to a halt by itself.</summary>
    private const float LONGEST_SILENCE = 1;

    /// <summary>After a leap, a frame from the old place may still be under way.</summary>
    private const int FRAMES_AFTER_LEAP = 2;
    private const int MOST_FRAMES_UNTIL_LEAP = 30;

    private float place;
    private long stamp;
    private int awaited = 1;
    private bool halted;

    /// <summary>Seconds.</summary>
    public float Now => halted || awaited > 0
        ? place
        : place + Math.Min((float)Stopwatch.GetElapsedTime(stamp).TotalSeconds, LONGEST_SILENCE);

    /// <summary>Whether frames of another place are still shown.</summary>
    public bool IsLeaping => awaited > 0;

    public bool Halted
    {
        get => halted;
        set
        {
            Stand(Now);
            halted = value;
        }
    }

    /// <summary>Waits at another place until the film has got there.</summary>
    public void Leap(float seconds)
    {
        Stand(seconds);
        awaited = MOST_FRAMES_UNTIL_LEAP;
    }

    /// <summary>Waits at the beginning for the first frame.</summary>
    public void Restart()
    {
        Stand(0);
        awaited = 1;
    }

    /// <summary>The film was begun anew at the place that it leaps to, so its first frame is from there.</summary>
    public void OnBegunAnew() => awaited = 1;

    /// <summary>The decoder has read what follows a leap.</summary>
    public void OnRead() => awaited = Math.Min(awaited, FRAMES_AFTER_LEAP);

    public void OnFrame()
    {
        Stand(Now);
        if (awaited > 0)
            awaited--;
    }

    private void Stand(float seconds)
    {
        place = seconds;
        stamp = Stopwatch.GetTimestamp();
    }
}
