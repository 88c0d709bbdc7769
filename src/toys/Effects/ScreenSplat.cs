using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>
/// Mud or water on the lens, each time in other places. It lies over the camera's picture and under the buttons, runs down and fades, and
/// is wiped off when its place is left.
/// </summary>
/// <example when="Watches the scenery" seen="Farm/Bath">`ScreenSplat`, `SplatPictures`</example>
public class ScreenSplat : Component
{
    const float FadeSeconds = 1.5f;

    public static readonly Colour MudColor = new(0x6B5432);
    public static readonly Colour WaterColor = new(0x88C3EB);

    static readonly PropertyId offsetId = "_Offset";
    static readonly PropertyId alphaId = "_Alpha";
    static readonly PropertyId[] slots = ["_Splat1", "_Splat2", "_Splat3"];
    static readonly Texture nothing = Texture.FromPixels(1, 1, [0, 0, 0, 0]);

    /// <summary>The shapes of the blots: at least one for each of the three places that <see cref="OverlayShaders.Splats"/> has.</summary>
    public List<Texture> splatTextures = [.. SplatPictures.All];

    /// <summary>Seconds from one blot to the next.</summary>
    public float splatDelay;

    /// <summary>Plays for each blot.</summary>
    public string? splatSound;

    public TransitionData? transitionData;

    readonly PaintMaterial dirtMat = new(OverlayShaders.Splats);
    Camera? splattered;
    Coroutine? splatting;

    public bool IsShowing => splattered is not null;

    /// <returns>False if nothing happens, as the last splat is still there or nobody looks.</returns>
    public bool Splat(Tint colour)
    {
        if (IsShowing || !IsActiveAndEnabled || transitionData is { IsActiveScene: false } || Camera.Main is not { } camera) return false;
        dirtMat.Properties.Set(Surface.Colour, colour);
        dirtMat.Properties.Set(alphaId, 1);
        dirtMat.Properties.Set(offsetId, new Vector4(Chance.Value, Chance.Value, 0, 0));
        foreach (var slot in slots) dirtMat.Properties.Set(slot, nothing);
        Chance.Shuffle(splatTextures);
        splattered = camera;
        camera.Overlay = dirtMat;
        splatting = Run(HitAndFade());
        return true;
    }

    public void Wipe()
    {
        splatting?.Stop();
        Clear();
    }

    protected override void OnStarted() => transitionData?.OnTransitionAway += Wipe;

    protected override void OnDisabled() => Wipe();

    IEnumerator<Wait> HitAndFade()
    {
        for (int i = 0; i < slots.Length; i++)
        {
            dirtMat.Properties.Set(slots[i], splatTextures[i]);
            if (splatSound is not null) Sound.Play(splatSound, Transform);
            if (splatDelay > 0) yield return Wait.Seconds(splatDelay);
        }
        for (float time = 0; time < FadeSeconds; time += Time.Delta)
        {
            dirtMat.Properties.Set(alphaId, 1 - Easing.Quadratic.In(time / FadeSeconds));
            yield return Wait.Frame;
        }
        Clear();
    }

    void Clear()
    {
        dirtMat.Properties.Set(alphaId, 0);
        if (splattered?.Overlay == dirtMat) splattered.Overlay = null;
        splattered = null;
    }
}
