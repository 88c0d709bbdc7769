using Mobbi;

namespace Toybox.Examples;

/// <summary>Trots to the other side of the yard when it is tapped, with or without a rider.</summary>
public sealed class Pony : Animal
{
    /// <summary>How far it goes to each side.</summary>
    public float reach = 6;

    protected override void OnStarted()
    {
        base.OnStarted();
        FlickEarsOccasionally();
    }

    public override void OnTap(PointerEvent eventData)
    {
        Sound.Play("horse_neigh", Transform);
        Transform.PunchScale(new(.05f, -.06f, .05f), .3f);
        float side = Transform.Position.X > 0 ? -reach : reach;
        WalkTo(new(side, floorLevel, Transform.Position.Z), () => Sound.Play("horse_snort", Transform));
    }
}
