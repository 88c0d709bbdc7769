namespace Mobbi;

/// <summary>
/// Base class for a building puzzle. Defines the area in which its loose bricks must stay, between the left and right edges of the screen.
/// </summary>
public abstract class LooseBrickArea : Component
{
    /// <summary>Margin between the area for loose bricks and the edges of the screen, in units.</summary>
    const float ScreenBoundsAllowance = .5f;

    /// <summary>Depth tolerance (along the z axis) for a brick to count as inside the area, in units.</summary>
    const float DepthTolerance = .25f;

    /// <summary>Left edge of the area for loose bricks, in world space.</summary>
    public Vector3 ScreenLeftBounds { get; protected set; }

    /// <summary>Right edge of the area for loose bricks, in world space.</summary>
    public Vector3 ScreenRightBounds { get; protected set; }

    protected static BrickBuilding Building => BrickBuilding.Instance;

    /// <summary>Whether there are loose bricks in the area, so that it must be updated when the screen size changes.</summary>
    private protected abstract bool IsInUse { get; }

    protected override void OnCreated() => Screen.Resized += HandleResize;

    /// <summary>Updates the left and right edges of the area for loose bricks to match the current camera view.</summary>
    public virtual void SetEdgeBounds()
    {
        if (Camera.Main is not { } camera) return;
        // The limits are calculated at the depth of the loose bricks, because a smaller area is visible closer to the camera.
        var position = Building.Transform.Position;
        position.Z = MathF.Min(position.Z, Building.LooseBrickDepth);
        ScreenLeftBounds = GeometryClasses.ScreenLeftPosition(position, camera).Add(x: ScreenBoundsAllowance);
        ScreenRightBounds = GeometryClasses.ScreenRightPosition(position, camera).Add(x: -ScreenBoundsAllowance);
    }

    internal bool IsBesideArea(Vector3 position) => position.X < ScreenLeftBounds.X || position.X > ScreenRightBounds.X;

    internal bool IsBelowArea(Vector3 position)
    {
        const float MaxDepthBelow = .4f;
        var origin = Transform.Position;
        return position.Y < origin.Y - MaxDepthBelow && position.Z > origin.Z - DepthTolerance;
    }

    internal bool IsBehindArea(Vector3 position) => position.Z > Transform.Position.Z + DepthTolerance;

    /// <summary>Returns a random position above the building from which a loose brick can fall back into the area.</summary>
    internal Vector3 ChooseDropPosition()
    {
        const float SideMargin = 2.5f;
        const float DropHeight = 5;
        float x = GameRandom.Range(ScreenLeftBounds.X + SideMargin, ScreenRightBounds.X - SideMargin);
        return new(x, Building.Transform.Position.Y + DropHeight, Building.LooseBrickDepth);
    }

    protected override void OnDestroyed() => Screen.Resized -= HandleResize;

    void HandleResize() => RunCoroutine(UpdateEdgeBounds());

    // If the view has become narrower, loose bricks outside the new limits fall back into view. Waits for the end of the frame, because the
    // camera first adapts its distance to the shape of the window.
    IEnumerator<Wait> UpdateEdgeBounds()
    {
        yield return Wait.EndOfFrame;
        if (IsInUse && BrickBuilding.Instance.IsAlive()) SetEdgeBounds();
    }
}
