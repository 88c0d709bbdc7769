using Mobbi.AttachPoints;
using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>A brick for the train, as fingers hold it. It finds room near where it is held.</summary>
public class BrickBuildingProp_MKTR : BrickBuildingProp
{
    // Of its size, each second.
    const float ScaleSpeed = 4;

    /// <summary>Its size while it lies about. It is much nearer than the train then, and a few large ones would hide that.</summary>
    public float looseScale = 1;

    /// <summary>What it says when it is tapped and when it is put on the train: the bell rings, the pig grunts. None is empty.</summary>
    public string sound = "";

    /// <summary>What wobbles, so that whatever is built on the brick stays where it is.</summary>
    public SceneObject look = null!;

    bool IsLyingAbout => !IsAttached && !IsDragging && MathF.Abs(Transform.Position.Z - draggingPlane.Z) < Grid.SnapDistance;

    /// <summary>It falls where others lie, and not behind the train.</summary>
    public override void LetGo() => Transform.Position = Transform.Position with { Z = draggingPlane.Z };

    /// <summary>It may topple, so that heaps stay low and do not hide the train, but it always shows its front.</summary>
    public override void AddRigidbody()
    {
        base.AddRigidbody();
        rBody!.FrozenAxes = Axes.Depth;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        float scale = Transform.LocalScale.X;
        float wanted = IsLyingAbout ? looseScale : 1;
        float step = ScaleSpeed * Time.Delta;
        if (scale != wanted) Transform.LocalScale = new(Math.Clamp(wanted, scale - step, scale + step));
    }

    /// <summary>Small children aim at the train and not at a peg: places without room do not count.</summary>
    protected override AttachPoint? FindPointNear(Vector3 position, Camera camera)
    {
        var aim = (Brick: this, Camera: camera, Spot: camera.ToScreen(position).AsVector2());
        return DistanceUtils.GetNearest(attachPoints, aim, static (point, aim) =>
            point.IsAlive() && Vector2.Distance(aim.Camera.ToScreen(point.Transform.Position).AsVector2(), aim.Spot) is var away
            && away < point.SnapDistance && point.CanAttach(aim.Brick) ? away : float.PositiveInfinity);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (AttachPoint is BuildAttachPoint_MKTR { IsAnchored: false }) Detach();
        if (IsAttached && sound != "") PlayTrigger(sound);
        base.HandleDragEnd(eventData);
    }

    protected override void HandleTap()
    {
        look.Animate("Wobble");
        PlayTrigger(sound == "" ? Audio_TrainSetGo.SFX.rem_brick_movement : sound);
    }

    void PlayTrigger(string name)
    {
        Sound.Restart(name, Transform);
        look.GetBelow<ProceduralAnimation>()?.Require<Animator>().Play(AnimalClips.Calling);
    }
}
