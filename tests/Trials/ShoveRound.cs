namespace Toybox.Rounds.Tests;

/// <summary>Shoves the drum about, with a hand that misses it now and then.</summary>
sealed class ShoveRound() : Round("Band/Drum")
{
    protected override void Play()
    {
        var drum = The<Drum>();
        int taken = 0;
        drum.OnDragBegin += (_, _) => taken++;
        for (int shove = 1; shove <= 20; shove++)
        {
            Drag(drum, onto: Target.InPicture(.2f, .5f), holdFor: 0);
            if (taken < shove) throw Fault("The drum has not been taken.");
        }
        Reward("the child is still with the drum", () => IsHere);
    }
}
