namespace Mobbi;

/// <summary>Blends the skies, background colours and sounds of neighbouring sub-scenes according to the position of the view.</summary>
sealed class SubSceneEnvironment(TransitionSystem transitionSystem, SubSceneRow subScenes, CameraRig rig)
{
    readonly SubSceneAudio audio = new(transitionSystem);

    /// <summary>Updates the skies, background colour and sounds after the view has moved.</summary>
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
    /// Interpolates the camera's background colour between the sky colours of the two nearest sub-scenes. Has no effect if the camera has
    /// no plain background colour.
    /// </summary>
    void UpdateCameraBGColor(float transitionValue)
    {
        if (rig.Camera.AliveOrNull() is not { Background: not null } camera) return;
        if (subScenes.BlendSkyColours(transitionValue) is { } colour) camera.Background = colour;
    }
}
