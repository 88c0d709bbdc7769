namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Turns a small toy figure into a brick that can be stacked in a building area. A figure that ends up off-screen walks back into view.
/// </summary>
public class BuildComponentTottle : BuildComponent
{
    // Distance from its target at which a returning figure stops, in units.
    const float StoppingDistance = .5f;

    // Distance from the pointer down to the feet of a newly created figure, in units.
    const float StartDepth = 1;

    // Range of positions to which a figure returns, as fractions of the width of the view.
    static readonly FloatRange returnPositions = (.3f, .6f);

    /// <summary>Rotation in which the figure faces the camera, as Euler angles in degrees.</summary>
    public Vector3 baseRotation = new(0, 180, 0);

    protected BrickBuildingTottle tottle = null!;

    Transform? seekTarget;

    /// <summary>Position to which an off-screen figure walks back.</summary>
    public Transform SeekTarget
    {
        get
        {
            if (!seekTarget.IsAlive()) seekTarget = new SceneObject($"{Name}_seek_target").Transform;
            return seekTarget;
        }
    }

    bool IsPermanent => brickBuildingController.AliveOrNull()?.permenentTottles.Contains(this) == true;

    protected override void OnCreated()
    {
        base.OnCreated();
        tottle = this.Require<BrickBuildingTottle>();
    }

    /// <summary>Lowers a newly spawned figure, so that the pointer holds it by the head instead of the feet.</summary>
    public override void Initialize() => Transform.SetPose(Transform.Position.Add(y: -StartDepth), Angle.Euler(baseRotation));

    protected internal override void HandleOffScreen()
    {
        if (IsAnchored || IsHeld || !IsSceneActive) return;
        if (IsAttached) DestroyBuildComponent();
        else RunBackOnScreen();
    }

    /// <summary>Makes the figure walk back into view and face the camera as soon as it is idle.</summary>
    public virtual void RunBackOnScreen()
    {
        if (Camera.Main is not { } camera || !tottle.IsAlive()) return;
        float left = Utils.ScreenLeftPosition(camera, Transform).X;
        float right = Utils.ScreenRightPosition(camera, Transform).X;
        float targetX = float.Lerp(left, right, returnPositions.PickRandom());
        SeekTarget.Position = new(targetX, tottle.groundLevel, tottle.DraggingPlane.GetDepth());
        if (Object.IsActiveInHierarchy) tottle.WhenIdle(WalkIntoView);
    }

    // Returns the figure to the view if its centre is outside, even if a part of the figure is still visible.
    void WalkIntoView()
    {
        var position = Transform.Position;
        if (IsVisible && Camera.GetCameraOf(this).ClampToView(position, margin: 0) == position) return;
        if (tottle.Seek(SeekTarget, StoppingDistance)) tottle.WhenIdle(FaceCamera);
    }

    void FaceCamera()
    {
        if (Camera.Main is { } camera) tottle.TurnTo(camera.Transform);
    }

    /// <summary>Makes the vacuum cleaner suck in the figure. A permanent figure hops down from the building instead.</summary>
    public override void SuckUp()
    {
        if (!IsPermanent) base.SuckUp();
        else if (IsAttached) tottle.KickOff(1);
    }

    /// <summary>Removes the figure from the building area, and destroys all items in its hands.</summary>
    public override void ClearBuildComponent()
    {
        if (tottle.IsAlive()) DestroyHeldItems();
        brickBuildingController.AliveOrNull()?.RemoveTottle(this);
        base.ClearBuildComponent();
    }

    void DestroyHeldItems()
    {
        foreach (var variation in tottle.propHoldPointVariations)
            foreach (var hand in variation.PropHoldPoints)
                if (hand.Attached?.TryGetComponent<BuildComponent>(out var heldItem) == true) heldItem.DestroyBuildComponent();
    }

    protected override void OnDestroyed()
    {
        seekTarget.AliveOrNull()?.Object.Destroy();
        base.OnDestroyed();
    }
}
