namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Makes a figure a piece to build with. If it strolls out of the picture, it comes back.</summary>
public class BuildComponentTottle : BuildComponent
{
    const float StoppingDistance = .5f;
    const float StartDepth = 1;

    /// <summary>How it stands when it looks out of the picture, in degrees.</summary>
    public Vector3 baseRotation = new(0, 180, 0);

    protected BrickBuildingTottle tottle = null!;

    Transform? seekTarget;

    /// <summary>Where it walks to when it comes back.</summary>
    public Transform SeekTarget => seekTarget.OrNull() ?? (seekTarget = new SceneObject($"{Name}_seek_target").Transform);

    /// <summary>The vacuum does not take those who live here: they only hop down.</summary>
    public override void SuckUp()
    {
        if (brickBuildingController.OrNull()?.permenentTottles.Contains(this) != true) base.SuckUp();
        else if (IsAttached) tottle.KickOff(1);
    }

    /// <summary>A finger holds it by its head, not by its feet.</summary>
    public override void Initialize() => Transform.SetPose(Transform.Position.Add(y: -StartDepth), Angle.Euler(baseRotation));

    /// <summary>What it has in its hands goes with it.</summary>
    public override void ClearBuildComponent()
    {
        if (tottle.OrNull() is { } figure)
            foreach (var variation in figure.propHoldPointVariations)
                foreach (var hand in variation.PropHoldPoints)
                    if (hand.Attached?.TryGetComponent<BuildComponent>(out var held) == true) held.DestroyBuildComponent();
        brickBuildingController.OrNull()?.RemoveTottle(this);
        base.ClearBuildComponent();
    }

    /// <summary>Walks back into the picture as soon as it has time, and looks out of it.</summary>
    public virtual void RunBackOnScreen()
    {
        if (Camera.Main is not { } camera || tottle.OrNull() is not { } figure) return;
        float left = Utils.ScreenLeftPosition(camera, Transform).X;
        float right = Utils.ScreenRightPosition(camera, Transform).X;
        SeekTarget.Position = new(float.Lerp(left, right, Chance.Range(.3f, .6f)), figure.groundLevel, figure.DraggingPlane.Depth());
        if (Object.IsActiveInHierarchy) figure.WhenIdle(ReturnToView);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        tottle = this.Require<BrickBuildingTottle>();
    }

    protected override void OnDestroyed()
    {
        seekTarget.OrNull()?.Object.Destroy();
        base.OnDestroyed();
    }

    protected internal override void HandleOffScreen()
    {
        if (IsAnchored || IsHeld || !IsInPlay) return;
        if (IsAttached) DestroyBuildComponent();
        else RunBackOnScreen();
    }

    // A hand that still reaches into the picture is not enough.
    void ReturnToView()
    {
        var position = Transform.Position;
        if (IsVisible && Camera.For(this).ClampToView(position, 0) == position) return;
        if (tottle.Seek(SeekTarget, StoppingDistance)) tottle.WhenIdle(FaceCamera);
    }

    void FaceCamera()
    {
        if (Camera.Main is { } camera) tottle.TurnTo(camera.Transform);
    }
}
