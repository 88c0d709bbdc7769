namespace Mobbi.CreativeBuilding;

/// <summary>Moves the camera back while a character sits so high that the stars or the edge of the screen would hide its face.</summary>
public sealed class CameraHeadroom : Component
{
    /// <summary>
    /// Maximum height that is in view from the initial camera position, in units. Higher characters make the camera move back.
    /// </summary>
    const float VisibleHeight = 7.6f;

    /// <summary>Minimum change in the required headroom for the camera to move, in units.</summary>
    const float MinChange = .1f;

    const float MoveTime = 1;

    /// <summary>Camera offset per unit of height above <see cref="VisibleHeight"/>.</summary>
    static readonly Vector3 offsetPerUnit = new(0, .53f, -2.2f);

    /// <summary>Camera rig, which moves the camera from page to page of the puzzle book.</summary>
    public Transform cameraRig = null!;

    public List<Animal> characters = [];

    /// <summary>Height above <see cref="VisibleHeight"/> that the camera currently keeps in view, in units.</summary>
    float excessHeight;

    protected override void OnUpdate()
    {
        // Moving the camera during a drag would move the character away from the pointer.
        if (characters.Exists(static character => character.IsDragged)) return;
        float excess = GetMaxHeight() - VisibleHeight;
        if (MathF.Abs(excess - excessHeight) < MinChange) return;
        excessHeight = excess;
        this.Require<CameraEffects>().SetCameraOffset(offsetPerUnit * excessHeight, MoveTime);
    }

    /// <summary>
    /// Returns the height of the highest seated character on the open page, including its head, but at least <see cref="VisibleHeight"/>.
    /// </summary>
    float GetMaxHeight()
    {
        float maxHeight = VisibleHeight;
        foreach (var character in characters)
            if (character.Seat.IsAlive() && IsOnOpenPage(character))
                maxHeight = MathF.Max(maxHeight, character.Transform.Position.Y + BuildingCharacters.Height);
        return maxHeight;
    }

    bool IsOnOpenPage(Animal character) =>
        MathF.Abs(character.Transform.Position.X - cameraRig.Position.X) < FreeBuildLevelTransition.transitionDistance / 2;
}
