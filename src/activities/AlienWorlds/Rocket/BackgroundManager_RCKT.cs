namespace Mobbi.SpaceShuttle;

/// <summary>The planets that a rocket comes to, one after the other and round again, each in its own light.</summary>
public sealed class BackgroundManager_RCKT : Component
{
    public List<SceneObject> backgroundObjects = [];
    public List<LightingPreset> lightingPresets = [];

    /// <summary>Between two planets.</summary>
    public LightingPreset space = null!;

    public LightingZone stage = null!;

    Coroutine? fading;

    public int currentIndex { get; private set; }

    /// <summary>The next one it will be.</summary>
    public void UpdateNextBackground()
    {
        currentIndex = (currentIndex + 1) % backgroundObjects.Count;
        for (int i = 0; i < backgroundObjects.Count; i++) backgroundObjects[i].IsActive = i == currentIndex;
    }

    /// <summary>The sky grows dark on the way up.</summary>
    public void FadeToSpace(float seconds)
    {
        var from = stage.Lighting;
        Over(ref fading, seconds, progress => stage.Lighting = from.Mix(space, progress), () => stage.Lighting = space);
    }

    public void Show()
    {
        fading?.Stop();
        stage.Lighting = lightingPresets[currentIndex];
    }
}
