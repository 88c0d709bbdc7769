using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>
/// Full-screen overlay effect of mud or water splashing onto the screen, which runs down and fades. Drawn below the buttons, and removed
/// when the player leaves the scene.
/// </summary>
/// <example section="Scenery and effects" seen="Farm/Bath">`ScreenSplat`, `SplatPictures`</example>
public class ScreenSplat : Component
{
    const float FadeSeconds = 1.5f;

    public static readonly Colour MudColor = new(0x6B5432);
    public static readonly Colour WaterColor = new(0x88C3EB);

    static readonly PropertyId offsetId = "_Offset";
    static readonly PropertyId alphaId = "_Alpha";
    static readonly PropertyId[] textureIds = ["_Splat1", "_Splat2", "_Splat3"];
    static readonly Texture transparentTexture = Texture.FromPixels(width: 1, height: 1, [0, 0, 0, 0]);

    /// <summary>Splat textures, at least three. Each splash uses three of them, picked at random.</summary>
    public List<Texture> splatTextures = [.. SplatPictures.All];

    /// <summary>Delay between the splats of a splash, in seconds.</summary>
    public float splatDelay;

    /// <summary>Name of the sound that plays for each splat, or null for none.</summary>
    public string? splatSound;

    public TransitionData? transitionData;

    readonly ShaderMaterial splatMaterial = new(OverlayShaders.Splats);
    Camera? splatteredCamera;
    Coroutine? splatting;

    public bool IsShowing => splatteredCamera is not null;

    /// <summary>Splashes mud or water onto the main camera's screen.</summary>
    /// <returns>False if the last splash is still visible, the component or its scene is inactive, or there is no main camera.</returns>
    public bool TrySplat(RgbaColour colour)
    {
        if (IsShowing || !IsActiveAndEnabled || transitionData is { IsActiveScene: false }) return false;
        if (Camera.Main is not { } camera) return false;
        var properties = splatMaterial.Properties;
        properties.Set(Surface.Colour, colour);
        properties.Set(alphaId, 1);
        properties.Set(offsetId, new Vector4(GameRandom.NextValue, GameRandom.NextValue, 0, 0));
        foreach (var textureId in textureIds) properties.Set(textureId, transparentTexture);
        GameRandom.Shuffle(splatTextures);
        splatteredCamera = camera;
        camera.Overlay = splatMaterial;
        splatting = RunCoroutine(SplatAndFade());
        return true;
    }

    public void Wipe()
    {
        splatting?.Stop();
        Clear();
    }

    protected override void OnStarted() => transitionData?.OnTransitionAway += Wipe;

    protected override void OnDisabled() => Wipe();

    IEnumerator<Wait> SplatAndFade()
    {
        for (int i = 0; i < textureIds.Length; i++)
        {
            splatMaterial.Properties.Set(textureIds[i], splatTextures[i]);
            if (splatSound is not null) Sound.Play(splatSound, Transform);
            if (splatDelay > 0) yield return Wait.Seconds(splatDelay);
        }
        for (float time = 0; time < FadeSeconds; time += Time.Delta)
        {
            splatMaterial.Properties.Set(alphaId, 1 - Easing.Quadratic.In(time / FadeSeconds));
            yield return Wait.NextFrame;
        }
        Clear();
    }

    void Clear()
    {
        splatMaterial.Properties.Set(alphaId, 0);
        if (splatteredCamera?.Overlay == splatMaterial) splatteredCamera.Overlay = null;
        splatteredCamera = null;
    }
}
