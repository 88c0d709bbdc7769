namespace Toybox.Rounds.Tests;

/// <summary>Taps the drum and shoves it about, with a hand that misses it now and then.</summary>
sealed class ShoveRound() : Round("Band/Drum")
{
    protected override void Play()
    {
        var drum = Require<Drum>();
        int tapped = 0, taken = 0;
        drum.OnTap += _ => tapped++;
        drum.OnDragBegin += (_, _) => taken++;
        for (int shove = 1; shove <= 20; shove++)
        {
            Tap(drum);
            if (tapped < shove) throw Failure("The drum has not been tapped.");
            Drag(drum, onto: Target.InPicture(.2f, .5f), holdFor: 0);
            if (taken < shove) throw Failure("The drum has not been taken.");
        }
        Reward("the child is still with the drum", () => IsHere);
    }
}
