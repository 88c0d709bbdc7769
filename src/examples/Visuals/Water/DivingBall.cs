using Mobbi;

namespace Toybox.Examples;

/// <summary>Jumps into the water when it is tapped, pops up and hops back to its place.</summary>
public sealed class DivingBall : AbstractTappable
{
    Vector3 home;
    bool isAway;

    protected override void OnStarted()
    {
        home = Transform.Position;
        // It shows what it likes to do.
        CallEvery(14, HandleTap, first: 5);
    }

    protected override void HandleTap()
    {
        if (isAway) return;
        isAway = true;
        Sound.Play("ball_bounce", Transform);
        Vector3 dive = home + new Vector3(-3, -3, .2f), up = dive.With(y: .1f);
        Glides.Row(this)
            .Append(Transform.JumpTo(dive, 2.6f, .95f)).Append(Transform.GlideTo(up, .8f).Eased(Ease.OutBack)).Wait(.7f)
            .Append(Transform.JumpTo(home, 2, .7f)).Append(() => isAway = false);
    }
}
