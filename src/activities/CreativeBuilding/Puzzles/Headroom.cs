namespace Mobbi.CreativeBuilding;

/// <summary>Steps back with the camera while somebody sits so high that the stars or the edge of the picture would hide his face.</summary>
public sealed class Headroom : Component
{
    /// <summary>Up to here heads are free where the camera begins.</summary>
    const float Free = 7.6f;

    const float Seconds = 1;

    /// <summary>Where the camera goes for each unit above that.</summary>
    static readonly Vector3 step = new(0, .53f, -2.2f);

    public Transform view = null!;

    public List<Animal> folk = [];

    float above;

    protected override void OnUpdate()
    {
        float highest = Free;
        foreach (var one in folk)
        {
            // What a finger holds must not slip away from it.
            if (one.IsDragged) return;
            var place = one.Transform.Position;
            if (one.Seat.IsAlive() && MathF.Abs(place.X - view.Position.X) < FreeBuildLevelTransition.transitionDistance / 2)
                highest = MathF.Max(highest, place.Y + Sitters.High);
        }
        if (MathF.Abs(highest - Free - above) < .1f) return;
        above = highest - Free;
        this.Require<CameraEffects>().SetCameraOffset(step * above, Seconds);
    }
}
