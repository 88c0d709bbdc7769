namespace Mobbi.HomeSweetHome;

/// <summary>Cloud that moves across the whole screen, and hides the scene while the time of day changes.</summary>
sealed class CloudWipe(Camera camera)
{
    // Width of the cloud's soft edge, as a fraction of the screen.
    const float WipeMargin = .25f;

    static readonly PropertyId wipeAmount = "_Amount";

    readonly ShaderMaterial material = new(OverlayShaders.Wipe);

    /// <summary>Adds the cloud to the camera's picture, where it is invisible at first.</summary>
    public void Begin()
    {
        SetAmount(1);
        camera.Overlay = material;
    }

    /// <param name="progress">Progress from the free to the covered screen, from 0 to 1.</param>
    public void Cover(float progress) => SetAmount(1 - (1 + WipeMargin) * progress);

    /// <param name="progress">Progress from the covered to the free screen, from 0 to 1.</param>
    public void Uncover(float progress) => SetAmount((1 + WipeMargin) * progress - WipeMargin);

    /// <summary>Removes the cloud from the camera's picture, unless another overlay has replaced it.</summary>
    public void End()
    {
        if (camera.IsAlive() && camera.Overlay == material) camera.Overlay = null;
    }

    void SetAmount(float amount) => material.Properties.Set(wipeAmount, amount);
}
