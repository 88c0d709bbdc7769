namespace Mobbi.CreativeBuilding;

/// <summary>Moves the camera back while a character sits so high that the stars or the edge of the screen would hide its face.</summary>
public sealed class CameraHeadroom : Component
{
    /// <summary>Height up to which characters are visible from the initial position of the camera.</summary>
    const float VisibleHeight = 7.6f;

    const float MoveTime = 1;

    /// <summary>Offset of the camera for each unit that a character is higher than <see cref="VisibleHeight"/>.</summary>
    static readonly Vector3 offsetPerUnit = new(0, .53f, -2.2f);

    /// <summary>Parent of the camera, which moves from page to page.</summary>
    public Transform view = null!;

    public List<Animal> characters = [];

    /// <summary>Height above <see cref="VisibleHeight"/> for which the camera was last moved.</summary>
    float excessHeight;

    protected override void OnUpdate()
    {
        float maxHeight = VisibleHeight;
        foreach (var character in characters)
        {
            // If the camera moved, a dragged character would move away from the pointer.
            if (character.IsDragged) return;
            var position = character.Transform.Position;
            bool isOnOpenPage = MathF.Abs(position.X - view.Position.X) < FreeBuildLevelTransition.transitionDistance / 2;
            if (character.Seat.IsAlive() && isOnOpenPage) maxHeight = MathF.Max(maxHeight, position.Y + Sitters.Height);
        }
        if (MathF.Abs(maxHeight - VisibleHeight - excessHeight) < .1f) return;
        excessHeight = maxHeight - VisibleHeight;
        this.Require<CameraEffects>().SetCameraOffset(offsetPerUnit * excessHeight, MoveTime);
    }
}
