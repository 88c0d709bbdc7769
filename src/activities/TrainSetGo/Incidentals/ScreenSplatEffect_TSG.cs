using Quillmark.Core;

namespace Mobbi.TrainSetGo;

/// <summary>Mud on the lens, each time in other places. It lies over the camera's picture and under the buttons.</summary>
public class ScreenSplatEffect_TSG : Component
{
    const float Seconds = 1.5f;

    static readonly ValueId offsetId = "_Offset", alphaId = "_Alpha";

    /// <summary>The shapes of the blots, one for each place that <see cref="Covers.Splats"/> has.</summary>
    public List<Picture> splatTextures = [];

    public Colour MudColor = new(0x6B5432);

    readonly PaintMaterial dirtMat = new(Covers.Splats);
    Camera? splattered;

    public static ScreenSplatEffect_TSG? Instance { get; private set; }

    public void ShowSplat()
    {
        if (splattered is not null || !IsRunning || Camera.Main is not { } camera) return;
        dirtMat.Values.Set(Surface.Colour, MudColor);
        dirtMat.Values.Set(alphaId, 1);
        dirtMat.Values.Set(offsetId, new Vector4(Chance.Share, Chance.Share, 0, 0));
        splatTextures.Shuffle();
        Run(Splat(camera));
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnDisabled() => Wipe();

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null;
    }

    IEnumerator<Wait> Splat(Camera camera)
    {
        (splattered, camera.Overlay) = (camera, dirtMat);
        for (int i = 0; i < splatTextures.Count; i++) dirtMat.Values.Set($"_Splat{i + 1}", splatTextures[i]);
        for (float time = 0; time < Seconds; time += Time.Delta)
        {
            dirtMat.Values.Set(alphaId, 1 - Easing.Quadratic.In(time / Seconds));
            yield return Wait.Frame;
        }
        Wipe();
    }

    void Wipe()
    {
        dirtMat.Values.Set(alphaId, 0);
        if (splattered?.Overlay == dirtMat) splattered.Overlay = null;
        splattered = null;
    }
}
