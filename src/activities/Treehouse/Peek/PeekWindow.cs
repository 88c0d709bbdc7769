namespace Mobbi.Treehouse;

/// <summary>Creates the windows of the house, each with a shutter, a light, and room for a hidden animal, object or figure.</summary>
static class PeekWindow
{
    /// <summary>Adds a window.</summary>
    /// <param name="index">Index of the window in <see cref="PeekModels.Windows"/>.</param>
    /// <param name="hiddenOptions">Animals, objects and figures that can hide behind the window.</param>
    public static BingoItem AddTo(PeekScene scene, int index, List<SceneObject> hiddenOptions)
    {
        const float TouchMargin = .2f;
        const float TouchSize = PeekModels.Side + 2 * TouchMargin;
        var (x, y, tilt) = PeekModels.Windows[index];
        var window = scene.AddToyRoot("Window", new Vector3(x, y, 0) * scene.ToyScale);
        window.Transform.LocalEulerAngles = new(0, 0, tilt);
        var shutter = window.AddPart("Shutter", PeekModels.CreateShutter(PeekModels.Shutters[index]), new(0, PeekModels.Side / 2, -.25f));
        window.AddTouchArea(new Vector3(TouchSize, TouchSize, .5f), new(0, 0, -.3f));
        var light = AddBacklight(window, x, y);
        var flap = AddFlap(scene, window, shutter, light);
        var stage = window.AddChild("Stage", new(0, -PeekModels.Side / 2 + .1f, PeekModels.HidingDepth - .05f));
        window.Add<MobbiTouchInput>();
        return window.Add<BingoItem>(item =>
        {
            item.flap = flap;
            item.stage = stage.Transform;
            item.options = hiddenOptions;
        });
    }

    static Flap AddFlap(PeekScene scene, SceneObject window, SceneObject shutter, SceneObject light) => window.Add<Flap>(flap =>
    {
        flap.hinged = shutter.Transform;
        flap.open = new(Rotation: new(102, 0, 0), Seconds: .35f, Ease.OutBack);
        flap.backlight = light;
        flap.shutEffect = scene.AddBurst(BurstEffects.Glitter, new(0, -1.5f, -.5f), window.Transform);
    });

    /// <summary>Adds a glowing panel behind a window, to light whatever is hidden there.</summary>
    static SceneObject AddBacklight(SceneObject window, float windowX, float windowY)
    {
        // Offset that makes the panel fill the window from the camera's perspective. The camera is in front of the middle of the house.
        var offset = .135f * new Vector2(windowX, windowY - 7.8f);
        var light = window.AddPart("Light", PeekModels.BacklightPanel, new(offset.X, offset.Y, 2 * PeekModels.HidingDepth - .1f));
        light.Add<Glow>(static glow =>
        {
            glow.Colour = new(0xFFCF6E);
            glow.Radius = 2.4f;
        });
        return light;
    }
}
