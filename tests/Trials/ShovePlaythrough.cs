namespace Toybox.Playthroughs.Tests;

/// <summary>
/// Automated playthrough of the <see cref="DrumGame"/> that taps and drags the drum repeatedly, and checks that the drum receives every
/// touch, even an imprecise one.
/// </summary>
sealed class ShovePlaythrough() : Playthrough("Band/Drum")
{
    protected override void Play()
    {
        var drum = Require<Drum>();
        int taps = 0;
        int drags = 0;
        drum.OnTap += _ => taps++;
        drum.OnDragBegin += (_, _) => drags++;
        for (int touch = 1; touch <= 20; touch++)
        {
            Tap(drum);
            if (taps < touch) throw Failure("The drum has not received the tap.");
            Drag(drum, onto: Target.OnScreen(.2f, .5f), holdSeconds: 0);
            if (drags < touch) throw Failure("The drum has not received the drag.");
        }
        WaitForReward("the child is still with the drum", () => IsInScene);
    }
}
