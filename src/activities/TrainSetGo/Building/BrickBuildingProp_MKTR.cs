using Mobbi.AttachPoints;
using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>Draggable train brick. Snaps to the nearest free peg on the train.</summary>
public class BrickBuildingProp_MKTR : BrickBuildingProp
{
    // Speed at which the brick changes its scale, in scale units per second.
    const float ScaleSpeed = 4;

    /// <summary>
    /// Scale of the brick while it lies loose. Loose bricks are close to the camera and would hide the train at full size.
    /// </summary>
    public float looseScale = 1;

    /// <summary>Name of the sound for tapping or attaching the brick, such as a bell or a grunt. Empty for the default sounds.</summary>
    public string sound = "";

    /// <summary>Visible part of the brick. Only this part wobbles when tapped, so that the bricks on top stay still.</summary>
    public SceneObject visual = null!;

    bool HasOwnSound => sound != "";

    bool IsLoose => !IsAttached && !IsDragging && MathF.Abs(Transform.Position.Z - draggingPlane.Z) < Grid.SnapDistance;

    /// <summary>Moves the released brick to the depth of the other loose bricks, so that it does not fall behind the train.</summary>
    public override void LetGo() => Transform.Position = Transform.Position with { Z = draggingPlane.Z };

    /// <summary>Adds a rigid body that can tip over sideways, but keeps its front towards the camera.</summary>
    public override void AddRigidbody()
    {
        base.AddRigidbody();
        rBody!.FrozenAxes = Axes.OutOfPlane;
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
    /// Returns the closest attach point on the screen with room for the brick, or null if none is within snapping distance.
    /// </summary>
    protected override AttachPoint? FindAttachPointNear(Vector3 position, Camera camera) => DistanceUtils
        .GetNearestAttachPointByScreenDistance(position, attachPoints, camera, checkSnapDistance: true, point => point.CanAttach(this));

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (AttachPoint is BuildAttachPoint_MKTR { IsAnchored: false }) Detach();
        if (IsAttached && HasOwnSound) PlaySoundAndAnimation(sound);
        base.HandleDragEnd(eventData);
    }

    void PlaySoundAndAnimation(string name)
    {
        Sound.Restart(name, Transform);
        visual.GetInChildren<ProceduralAnimation>()?.Require<Animator>().Play(AnimalClips.Calling);
    }

    protected override void HandleTap()
    {
        visual.TriggerAnimation("Wobble");
        PlaySoundAndAnimation(HasOwnSound ? sound : Audio_TrainSetGo.SFX.rem_brick_movement);
    }
}
