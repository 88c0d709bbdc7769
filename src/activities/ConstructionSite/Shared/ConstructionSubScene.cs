namespace Mobbi.ConstructionSite;

/// <summary>
/// Base class for the sub-scenes of the construction site. Toys are at half their usual size, while machines and buildings are modelled in
/// world units.
/// </summary>
abstract class ConstructionSubScene : SubScene
{
    public override float ToyScale => .5f;

    /// <summary>Sets the music, ambience and camera of the sub-scene.</summary>
    protected void SetSoundsAndCamera(string ambience, Vector3 camera, Vector3 pivot)
    {
        ViewSettings.musicLoop = SiteSounds.GetTune(ambience);
        ViewSettings.ambientLoop = Sound.GetClip(ambience);
        LookFrom(camera, pivot);
    }

    /// <summary>Adds a driver to a toy vehicle. Touches on the driver are forwarded to the vehicle.</summary>
    protected Animator AddDriver(SceneObject vehicle, Appearance appearance)
    {
        var seat = vehicle.GetAllInChildren<SocketMarker>(includeInactive: true).First(static socket => socket.Kind == SocketKind.Seat);
        var animator = Add(Toy.RoundPerson(appearance), scale: .85f, parent: seat.Transform).DisableColliders().Require<Animator>();
        animator.Controller = SiteAnimators.Driver;
        return animator;
    }

    /// <summary>Adds the rectangular area where characters can walk.</summary>
    protected void AddWalkArea(Vector2 min, Vector2 max)
    {
        var area = Add<WalkArea>();
        area.Outline = [min, new(max.X, min.Y), max, new(min.X, max.Y)];
        area.Margin = .25f;
    }
}
