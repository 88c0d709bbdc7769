namespace Mobbi.HomeSweetHome;

/// <summary>Cloud-shaped wipe transition that hides the scene while the time of day changes.</summary>
sealed class CloudWipe(Camera camera)
{
    // Width of the cloud's soft edge, as a fraction of the screen.
    const float WipeMargin = .25f;

    static readonly PropertyId wipeAmount = "_Amount";

    readonly ShaderMaterial material = new(OverlayShaders.Wipe);

    /// <summary>Adds the cloud as a camera overlay, initially invisible.</summary>
    public void Begin()
    {
        SetAmount(1);
        camera.Overlay = material;
    }

    /// <summary>Wipes the cloud in.</summary>
    /// <param name="progress">Progress from 0 (no cloud) to 1 (cloud covers the screen).</param>
    public void Cover(float progress) => SetAmount(1 - (1 + WipeMargin) * progress);

    /// <summary>Wipes the cloud out.</summary>
    /// <param name="progress">Progress from 0 (cloud covers the screen) to 1 (no cloud).</param>
    public void Uncover(float progress) => SetAmount((1 + WipeMargin) * progress - WipeMargin);

    /// <summary>Removes the cloud overlay from the camera. Has no effect if another overlay has replaced it.</summary>
    public void End()
    {
        if (camera.IsAlive() && camera.Overlay == material) camera.Overlay = null;
    }

    void SetAmount(float amount) => material.Properties.Set(wipeAmount, amount);
}
