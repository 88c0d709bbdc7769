namespace Mobbi.FamilyCamping;

/// <summary>Peg in the river at the camp. A character whom the player puts there splashes and cheers.</summary>
public sealed class CampingFurRiverSnapPeg : CampingFunSnapPeg
{
    public CampingSplashController splash = null!;

    Vector3 Surface => Transform.Position with { Y = -.1f };

    public override void AnimalDragAttached(ISnappable item)
    {
        splash.SplashAt(Surface, 1.25f);
        (item as CampingFunHuman)?.HandleDunkedInRiver();
        base.AnimalDragAttached(item);
    }

    public override void AnimalDragDetached(ISnappable item)
    {
        splash.SplashAt(Surface, .5f);
        base.AnimalDragDetached(item);
    }
}
