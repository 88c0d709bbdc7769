namespace Mobbi.CreativeBuilding;

/// <summary>
/// Characters of a page. They fold away together with the page, unless the player drags them or has put them on another page. In that case,
/// they walk back as soon as their own page is open. The player can also put them back on their perches.
/// </summary>
public sealed class PageCharacters : Component
{
    /// <summary>Horizontal distance from the page at which the camera counts as arrived, in units.</summary>
    const float ArrivalDistance = .1f;

    /// <summary>Half the visible width of an open page, in units. The neighbouring page starts within it.</summary>
    const float VisibleHalfWidth = 9.5f;

    /// <summary>Maximum horizontal distance from the centre of a perch at which a character is on or inside it, in units.</summary>
    const float OnPerchDistance = .75f;

    /// <summary>Horizontal distance from the centre of a perch at which a character stands beside it, in units.</summary>
    const float BesidePerchDistance = 1.5f;

    static readonly Wait checkInterval = Wait.Seconds(1);

    /// <summary>Parent of the camera, which moves from page to page.</summary>
    public Transform view = null!;

    readonly List<Animal> characters = [];

    /// <summary>Perch of each character. It is the parent of the character when the page folds.</summary>
    readonly List<Transform> perches = [];

    public void Add(Animal character)
    {
        characters.Add(character);
        perches.Add(character.Transform.Parent!);
    }

    /// <summary>Attaches the characters that are on the page to their perches, so that they fold away together.</summary>
    public void FoldAway()
    {
        for (int i = 0; i < characters.Count; i++)
        {
            var character = characters[i];
            if (!IsOnGround(character)) continue;
            float distance = MathF.Abs(character.Transform.Position.X - Transform.Position.X);
            if (distance < VisibleHalfWidth) character.Transform.Parent = perches[i];
        }
    }

    protected override void OnStarted() => Run(KeepInView());

    protected override void OnUpdate()
    {
        for (int i = 0; i < characters.Count; i++)
        {
            var character = characters[i];
            // A folding page would pull the character out of the player's hand.
            if (character.IsDragged && character.Transform.Parent == perches[i]) character.Transform.Parent = null;
            character.floorLevel = character.IsDragged || character.IsInAir ? FloorBelow(character) : 0;
        }
    }

    float DistanceFromView => view.Position.X - Transform.Position.X;

    bool IsOpen => MathF.Abs(DistanceFromView) < ArrivalDistance;

    /// <summary>Returns the height at which a character lands: the top of a free perch below it, or the ground.</summary>
    float FloorBelow(Animal character)
    {
        if (!IsOpen || !IsAtPerch(character, out _)) return 0;
        return characters.Exists(IsOnSamePerch) ? 0 : PuzzleScene.LookoutHeight;

        bool IsOnSamePerch(Animal other) => other != character && other.CanWalk() && IsOnPerchHeight(other)
            && MathF.Abs(other.Transform.Position.X - character.Transform.Position.X) < BesidePerchDistance;
    }

    /// <summary>Whether a character is at one of the two perches of the open page.</summary>
    /// <param name="sideOffset">Horizontal distance from the centre of the page. Negative at the left.</param>
    bool IsAtPerch(Animal character, out float sideOffset)
    {
        sideOffset = character.Transform.Position.X - view.Position.X;
        return MathF.Abs(MathF.Abs(sideOffset) - PuzzleScene.PerchOffset) < OnPerchDistance;
    }

    static bool IsOnPerchHeight(Animal character) => character.Transform.Position.Y > PuzzleScene.LookoutHeight / 2;

    /// <summary>Whether a character neither sits on a brick nor belongs to a folded page, and is able to walk.</summary>
    static bool IsOnGround(Animal character) => character is { Seat: null, Transform.Parent: null } && character.CanWalk();

    IEnumerator<Wait> KeepInView()
    {
        while (true)
        {
            yield return checkInterval;
            if (Camera.Main is not { } camera) continue;
            if (IsOpen) Sitters.WalkBackIntoView(characters, camera, Screen.Width);
            float distanceFromNearestPage = MathF.IEEERemainder(DistanceFromView, FreeBuildLevelTransition.transitionDistance);
            if (MathF.Abs(distanceFromNearestPage) < ArrivalDistance) LeavePerches(camera);
        }
    }

    /// <summary>
    /// Corrects characters on the open page that were released at a perch: those beside its top drop to the ground, and those inside the
    /// perch, because its top was occupied, walk out toward the model.
    /// </summary>
    void LeavePerches(Camera camera)
    {
        foreach (var character in characters)
        {
            if (!IsOnGround(character) || character.Motions.IsUnderWay) continue;
            bool isAtPerch = IsAtPerch(character, out float sideOffset);
            if (MathF.Abs(sideOffset) > VisibleHalfWidth) continue;
            if (IsOnPerchHeight(character))
            {
                if (!isAtPerch && character.IsIdle()) character.Drop();
            }
            else if (isAtPerch)
            {
                float targetOffset = MathF.CopySign(PuzzleScene.PerchOffset - BesidePerchDistance, sideOffset);
                var target = character.Transform.Position.Add(x: targetOffset - sideOffset);
                character.Motions.GoTo(target, () => character.Motions.TurnTo(camera.Transform.Position));
            }
        }
    }
}
