namespace Mobbi.ConstructionSite;

/// <summary>A place of the site with toys of half size. Machines and buildings are moulded in units of the world.</summary>
abstract class SiteScene : SubScene
{
    public override float ToySize => .5f;

    /// <summary>The tune, the sounds around, and a camera that shows the same width at 4:3.</summary>
    protected void Open(string ambience, Vector3 camera, Vector3 pivot)
    {
        Data.musicLoop = SiteSounds.TuneOf(ambience);
        Data.ambientLoop = Sound.Clip(ambience);
        LookFrom(camera, pivot);
    }

    /// <summary>Seats somebody in a vehicle of the shop. Touches on him go to the vehicle.</summary>
    protected Animator AddDriver(SceneObject vehicle, Appearance appearance)
    {
        var seat = vehicle.GetAllBelow<SocketMarker>(inactive: true).First(static mark => mark.Kind == SocketKind.Seat);
        var animator = Add(Toy.RoundPerson(appearance), scale: .85f, parent: seat.Transform).Untouchable().Require<Animator>();
        animator.Controller = SiteMoves.Driver;
        return animator;
    }

    /// <summary>Where figures may walk, from the lower left corner to the upper right one.</summary>
    protected void AddWalkArea(Vector2 low, Vector2 high)
    {
        var area = Add<WalkArea>();
        area.Outline = [low, new(high.X, low.Y), high, new(low.X, high.Y)];
        area.Margin = .25f;
    }
}
