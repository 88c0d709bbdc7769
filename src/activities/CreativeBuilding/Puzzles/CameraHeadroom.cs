namespace Mobbi.CreativeBuilding;

/// <summary>Steps back with the camera while somebody sits so high that the stars or the edge of the picture would hide his face.</summary>
public sealed class CameraHeadroom : Component
{
    /// <summary>Up to here heads are free where the camera begins.</summary>
    const float Free = 7.6f;

    const float Seconds = 1;

    /// <summary>Where the camera goes for each unit above that.</summary>
    static readonly Vector3 step = new(0, .53f, -2.2f);

    public Transform view = null!;

    public List<Animal> characters = [];

    float above;

    protected override void OnUpdate()
    {
        float max = Free;
        foreach (var animal in characters)
        {
            // What a finger holds must not slip away from it.
            if (animal.IsDragged) return;
            var position = animal.Transform.Position;
            if (animal.Seat.IsAlive() && MathF.Abs(position.X - view.Position.X) < FreeBuildLevelTransition.transitionDistance / 2)
                max = MathF.Max(max, position.Y + Sitters.Height);
        }
        if (MathF.Abs(max - Free - above) < .1f) return;
        above = max - Free;
        this.Require<CameraEffects>().SetCameraOffset(step * above, Seconds);
    }
}
