namespace Toybox;

/// <summary>Chooses random pauses between the touches of a <see cref="TouchFuzzer"/>'s finger, in frames.</summary>
sealed class FuzzPauses(Random random)
{
    // The fingers join in one after the other.
    const int FirstTouchFrame = 30;
    const int FramesBetweenFingers = 200;

    // Exclusive limits of the random pauses.
    const int MaxPauseFrames = 60;
    const int MaxTemptedPauseFrames = 40;
    const int MaxQuickReturnFrames = 12;

    // Increase of the pauses from one finger to the next. The first finger is the busiest one.
    const int PauseGrowthPerFinger = 4;

    // Odds of one in so many that a finger makes a long pause, and that it returns quickly to an object that it has released.
    const int LongPauseOdds = 80;
    const int QuickReturnOdds = 6;

    const int LongPauseFrames = 600;

    public static int BeforeFirstTouch(int fingerIndex) => FirstTouchFrame + FramesBetweenFingers * fingerIndex;

    /// <summary>Returns the pause after a touch on a tempting object, such as a moving one.</summary>
    public int AfterTemptingTouch() => random.Next(MaxTemptedPauseFrames);

    public int AfterRandomTouch(int fingerIndex)
    {
        int pause = random.Next(MaxPauseFrames) * (1 + PauseGrowthPerFinger * fingerIndex);
        bool isLongPause = random.HappensOnceIn(LongPauseOdds);
        return pause + (isLongPause ? LongPauseFrames : 0);
    }

    /// <summary>
    /// Returns a very short pause, so that the finger can grab an object again right after giving it to a character. Null in most cases.
    /// </summary>
    public int? BeforeQuickReturn() => random.HappensOnceIn(QuickReturnOdds) ? random.Next(1, MaxQuickReturnFrames) : null;
}
