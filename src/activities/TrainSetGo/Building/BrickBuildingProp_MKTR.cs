using Mobbi.AttachPoints;
using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>A train brick that the player can drag. It snaps to the nearest free place on the train.</summary>
public class BrickBuildingProp_MKTR : BrickBuildingProp
{
    // Change of its scale per second.
    const float ScaleSpeed = 4;

    /// <summary>
    /// Scale of the brick while it lies loose. Loose bricks are much closer to the camera than the train, and would hide it at full size.
    /// </summary>
    public float looseScale = 1;

    /// <summary>
    /// Name of the brick's own sound, such as a bell or a grunt. It is played when the brick is tapped or attached. Empty if it has none.
    /// </summary>
    public string sound = "";

    /// <summary>Visible part of the brick. It wobbles on its own, so that everything built on the brick keeps its place.</summary>
    public SceneObject look = null!;

    bool IsLoose => !IsAttached && !IsDragging && MathF.Abs(Transform.Position.Z - draggingPlane.Z) < Grid.SnapDistance;

    /// <summary>Moves the released brick to the depth of the other loose bricks, so that it does not fall behind the train.</summary>
    public override void LetGo() => Transform.Position = Transform.Position with { Z = draggingPlane.Z };

    /// <summary>
    /// Adds a rigid body with which the brick can topple but not turn away its front. Toppled bricks form low heaps that do not hide the
    /// train.
    /// </summary>
    public override void AddRigidbody()
    {
        base.AddRigidbody();
        rBody!.FrozenAxes = Axes.Depth;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        float scale = Transform.LocalScale.X;
        float targetScale = IsLoose ? looseScale : 1;
        float step = ScaleSpeed * Time.Delta;
        if (scale != targetScale) Transform.LocalScale = new(Math.Clamp(targetScale, scale - step, scale + step));
    }

    /// <summary>
    /// Returns the nearest attach point on the screen that has room for the brick, or null. Others are ignored, because small children aim
    /// at the train and not at a peg.
    /// </summary>
    protected override AttachPoint? FindPointNear(Vector3 position, Camera camera)
    {
        var target = (Brick: this, Camera: camera, ScreenPosition: camera.ToScreen(position).AsVector2());
        return DistanceUtils.GetNearest(attachPoints, target, static (point, target) =>
        {
            if (!point.IsAlive()) return float.PositiveInfinity;
            var screenPosition = target.Camera.ToScreen(point.Transform.Position).AsVector2();
            float distance = Vector2.Distance(screenPosition, target.ScreenPosition);
            return distance < point.SnapDistance && point.CanAttach(target.Brick) ? distance : float.PositiveInfinity;
        });
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (AttachPoint is BuildAttachPoint_MKTR { IsAnchored: false }) Detach();
        if (IsAttached && sound != "") PlayWithAnimation(sound);
        base.HandleDragEnd(eventData);
    }

    protected override void HandleTap()
    {
        look.Animate("Wobble");
        PlayWithAnimation(sound == "" ? Audio_TrainSetGo.SFX.rem_brick_movement : sound);
    }

    void PlayWithAnimation(string name)
    {
        Sound.Restart(name, Transform);
        look.GetBelow<ProceduralAnimation>()?.Require<Animator>().Play(AnimalClips.Calling);
    }
}
