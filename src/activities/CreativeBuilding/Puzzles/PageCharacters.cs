namespace Mobbi.CreativeBuilding;

/// <summary>
/// Folds the characters on a page of the puzzle book down with the page, as in a pop-up book. Characters that the player has moved to
/// another page walk back when their own page opens again.
/// </summary>
public sealed class PageCharacters : Component
{
    /// <summary>Maximum horizontal distance from the page at which the camera has arrived there, in units.</summary>
    const float ArrivalDistance = .1f;

    /// <summary>
    /// Half the visible width of an open page, in units. The neighbouring page starts beyond this distance from the centre.
    /// </summary>
    const float VisibleHalfWidth = 9.5f;

    /// <summary>Maximum horizontal distance from the centre of a perch at which a character can stand on it, in units.</summary>
    const float OnPerchDistance = .75f;

    /// <summary>Minimum horizontal distance from the centre of a perch to a character on the ground beside it, in units.</summary>
    const float ClearDistance = 1.3f;

    /// <summary>Horizontal distance from the centre of a perch to a character beside it, in units.</summary>
    const float BesidePerchDistance = 1.5f;

    static readonly Wait checkInterval = Wait.Seconds(1);

    /// <summary>Camera rig, which moves the camera from page to page of the puzzle book.</summary>
    public Transform cameraRig = null!;

    /// <summary>
    /// Characters of the page, each with its perch: the object on which it initially stands, and its parent while the page folds.
    /// </summary>
    readonly OrderedDictionary<Animal, Transform> perches = [];

    /// <summary>Horizontal offset of the camera from the centre of the page, in units. Negative if the camera is to the left.</summary>
    float CameraOffset => cameraRig.Position.X - Transform.Position.X;

    bool IsInView => MathF.Abs(CameraOffset) < ArrivalDistance;

    protected override void OnStarted() => RunCoroutine(KeepCharactersInPlace());

    IEnumerator<Wait> KeepCharactersInPlace()
    {
        while (true)
        {
            yield return checkInterval;
            if (Camera.Main is not { } camera) continue;
            if (IsInView)
            {
                CharacterWalk.WalkBackIntoView(perches.Keys, camera, Screen.Width);
                CharacterWalk.StepApart(perches.Keys, camera);
            }
            if (IsAnyPageInView()) LeavePerches(camera);
        }
    }

    /// <summary>Returns whether the camera is in front of a page, rather than between two pages.</summary>
    bool IsAnyPageInView()
    {
        float distanceFromNearestPage = MathF.IEEERemainder(CameraOffset, FreeBuildLevelTransition.transitionDistance);
        return MathF.Abs(distanceFromNearestPage) < ArrivalDistance;
    }

    /// <summary>
    /// Moves misplaced characters away from perches. Those floating beside a perch drop to the ground, and those inside a perch walk out.
    /// </summary>
    void LeavePerches(Camera camera)
    {
        foreach (var character in perches.Keys)
        {
            if (!IsRestingInView(character)) continue;
            if (IsBesidePerchTop(character) && character.IsIdle()) character.Drop();
            else if (IsInsidePerch(character)) WalkOutOfPerch(character, camera);
        }
    }

    bool IsRestingInView(Animal character) =>
        IsOnGround(character) && !character.Motions.IsMoving && MathF.Abs(GetSideOffset(character)) <= VisibleHalfWidth;

    bool IsBesidePerchTop(Animal character) => IsOnPerchHeight(character) && !IsAtPerch(character);

    bool IsInsidePerch(Animal character) => !IsOnPerchHeight(character) && GetPerchDistance(character) < ClearDistance;

    /// <summary>Returns whether a character is on the ground and can walk.</summary>
    static bool IsOnGround(Animal character) => character is { Seat: null, Transform.Parent: null } && character.CanWalk();

    /// <summary>Returns the horizontal offset of a character from the centre of the view, in units. Negative to the left.</summary>
    float GetSideOffset(Animal character) => character.Transform.Position.X - cameraRig.Position.X;

    static bool IsOnPerchHeight(Animal character) => character.Transform.Position.Y > PuzzlePageSetup.PerchTopHeight / 2;

    bool IsAtPerch(Animal character) => GetPerchDistance(character) < OnPerchDistance;

    /// <summary>Returns the horizontal distance of a character from the nearer perch of the page in view, in units.</summary>
    float GetPerchDistance(Animal character) => MathF.Abs(MathF.Abs(GetSideOffset(character)) - PuzzlePageSetup.PerchOffset);

    void WalkOutOfPerch(Animal character, Camera camera)
    {
        float sideOffset = GetSideOffset(character);
        float targetOffset = MathF.CopySign(PuzzlePageSetup.PerchOffset - BesidePerchDistance, sideOffset);
        var target = character.Transform.Position.Add(x: targetOffset - sideOffset);
        character.Motions.GoTo(target, () => character.Motions.TurnTo(camera.Transform.Position));
    }

    public void AddCharacter(Animal character) => perches.Add(character, character.Transform.Parent!);

    /// <summary>Parents the characters on the page to their perches, so that they fold away with the page.</summary>
    public void AttachCharactersToPerches()
    {
        foreach (var (character, perch) in perches)
        {
            bool isOnPage = MathF.Abs(character.Transform.Position.X - Transform.Position.X) < VisibleHalfWidth;
            if (isOnPage && IsOnGround(character)) character.Transform.Parent = perch;
        }
    }

    protected override void OnUpdate()
    {
        foreach (var (character, perch) in perches)
        {
            // Detach dragged characters, because a folding page would pull them out of the player's hand.
            if (character.IsDragged && character.Transform.Parent == perch) character.Transform.Parent = null;
            character.floorLevel = CanLandOnPerch(character) ? PuzzlePageSetup.PerchTopHeight : 0;
        }
    }

    bool CanLandOnPerch(Animal character)
    {
        bool isAboveGround = character.IsDragged || character.IsInAir;
        return isAboveGround && IsInView && IsAtPerch(character) && !IsPerchTaken(character);
    }

    /// <summary>Returns whether another character already stands on the perch at a character's position.</summary>
    bool IsPerchTaken(Animal character)
    {
        float x = character.Transform.Position.X;
        foreach (var other in perches.Keys)
        {
            bool isBeside = MathF.Abs(other.Transform.Position.X - x) < BesidePerchDistance;
            if (other != character && isBeside && other.CanWalk() && IsOnPerchHeight(other)) return true;
        }
        return false;
    }
}
