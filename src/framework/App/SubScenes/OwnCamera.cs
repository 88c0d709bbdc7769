namespace Mobbi;

/// <summary>Looks at a sub-scene that was opened without its activity.</summary>
sealed class OwnCamera : Component
{
    // Others may look for a camera when they are created.
    protected override int Order => -1000;

    protected override void OnCreated()
    {
        if (TransitionSystem.Instance.IsAlive() || Camera.Main is not null) return;
        var data = this.Get<TransitionData>()!;
        var rig = new SceneObject("Camera rig", Transform);
        rig.Transform.Position = data.GetCamRefPosOffsetByScreenRatio();
        rig.Transform.LookAt(data.gyroPivotRef!.Position);
        var eye = rig.Child("Camera").With<Camera>();
        eye.IsMain = true;
        rig.With<CameraEffects>(effects => effects.camTransform = eye.Transform);
        if (data.overrideFOV > 0) eye.Field = data.overrideFOV;
    }
}
