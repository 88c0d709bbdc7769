namespace Mobbi;

/// <summary>
/// Blends the skies, the background colour and the sounds of an activity according to the position of the view among its sub-scenes.
/// </summary>
sealed class SubSceneEnvironment(TransitionSystem transitionSystem, SubSceneRow subScenes, CameraRig rig)
{
    readonly SubSceneAudio audio = new(transitionSystem);

    /// <summary>Called when the view has moved.</summary>
    /// <param name="transitionValue">See <see cref="TransitionSystem.FloatTransitionValue"/>.</param>
    public void Update(float transitionValue)
    {
        UpdateSkies(transitionValue);
        if (subScenes.Count <= 1) return;
        UpdateCameraBGColor(transitionValue);
        if (transitionSystem.ViewedSubScene is { } viewed) audio.UpdateBGMusicAndAmbient(viewed);
    }

    void UpdateSkies(float transitionValue)
    {
        for (int i = 0; i < subScenes.Count; i++)
        {
            if (subScenes.GetLoadedData(i) is not { } data) continue;
            GlobalSky.Instance.AliveOrNull()?.UpdateSkyTransition(data);
            data.UpdateSkyTransition(subScenes.GetProximity(i, transitionValue));
        }
    }

    /// <summary>
    /// Interpolates the background colour between the skies of the two nearest sub-scenes. Only used if the camera has a plain background
    /// colour.
    /// </summary>
    void UpdateCameraBGColor(float transitionValue)
    {
        if (rig.Camera.AliveOrNull() is not { Background: not null } camera) return;
        if (subScenes.BlendSkyColours(transitionValue) is { } colour) camera.Background = colour;
    }
}
