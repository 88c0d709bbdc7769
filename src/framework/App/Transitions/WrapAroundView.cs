namespace Mobbi;

/// <summary>
/// Makes a landscape shared by all sub-scenes wrap around seamlessly: a second camera renders the opposite end of the row beside the
/// current one.
/// </summary>
public sealed class WrapAroundView : Component
{
    public TransitionSystem transitionSystem = null!;

    /// <summary>Main camera, which moves along the row of sub-scenes.</summary>
    public Camera mainCamera = null!;

    Camera wrapCamera = null!;
    LightingZone beforeFirstZone = null!;
    LightingZone afterLastZone = null!;

    // This component must be updated after the main camera has moved.
    protected override int Order => 1000;

    protected override void OnCreated()
    {
        wrapCamera = Object.AddChild("Camera").Add<Camera>(static camera =>
        {
            camera.SharesDepth = true;
            camera.Depth = 1;
            camera.IsEnabled = false;
        });
        beforeFirstZone = AddLightingZone("Leading lighting zone");
        afterLastZone = AddLightingZone("Trailing lighting zone");
    }

    protected override void OnLateUpdate()
    {
        float? oppositeEndOffset = mainCamera.IsEnabled ? transitionSystem.OppositeEndOffset : null;
        wrapCamera.IsEnabled = oppositeEndOffset is not null;
        if (oppositeEndOffset is not { } offset) return;
        wrapCamera.Transform.SetPose(mainCamera.Transform.Position + new Vector3(offset, 0, 0), mainCamera.Transform.Rotation);
        wrapCamera.FieldOfView = mainCamera.FieldOfView;
        wrapCamera.NearPlane = mainCamera.NearPlane;
        wrapCamera.FarPlane = mainCamera.FarPlane;
        wrapCamera.FocusRange = mainCamera.FocusRange;
        PlaceLightingZones();
    }

    // Adds a copy of the first lighting zone after the last one and vice versa, because the lighting is interpolated between neighbouring
    // zones.
    void PlaceLightingZones()
    {
        var subScenes = transitionSystem.transitions;
        if (subScenes[0].AliveOrNull()?.Get<LightingZone>() is not { } first) return;
        if (subScenes[^1].AliveOrNull()?.Get<LightingZone>() is not { } last) return;
        var wrapDistance = new Vector3(transitionSystem.loopTransitionDistance, 0, 0);
        beforeFirstZone.Lighting = last.Lighting;
        beforeFirstZone.Transform.Position = first.Transform.Position - wrapDistance;
        afterLastZone.Lighting = first.Lighting;
        afterLastZone.Transform.Position = last.Transform.Position + wrapDistance;
        afterLastZone.IsEnabled = true;
        beforeFirstZone.IsEnabled = true;
    }

    LightingZone AddLightingZone(string name) => Object.AddChild(name).Add<LightingZone>(static zone => zone.IsEnabled = false);
}
