namespace Mobbi.WinterHoliday;

/// <summary>Santa's cabin, with a lit door, two windows that the player can light up, and a smoking chimney.</summary>
static class CabinPrefab
{
    static readonly Colour lampLight = new(0xFFB850);

    /// <summary>Adds the cabin to the grotto.</summary>
    public static void AddTo(SubScene scene)
    {
        var cabin = scene.Add("Cabin", new(-.9f, 0, 2.9f));
        cabin.Transform.Sizing = Sizing.Toy;
        cabin.AddRenderer(GrottoModels.Cabin);
        var doorLight = cabin.AddChild("Door light", new(0, 2.4f, -.6f)).Add<Glow>();
        doorLight.Colour = lampLight;
        doorLight.Radius = 3.2f;
        doorLight.Range = 9;
        cabin.AddChild("Wreath", new(0, 7.3f, -.6f)).AddRenderer(GrottoModels.Wreath);
        scene.Add(Toy.FairyLights(width: 13), new(-.9f, 3.15f, 2.55f)).DisableColliders();
        scene.AddBurst(ParticleEffect.Smoke, new(1.3f, 5.7f, 3.5f), scene.Add("Chimney").Transform).PlaysOnStart = true;
        AddWindow(cabin, side: -1);
        AddWindow(cabin, side: 1);
    }

    /// <summary>Adds a window to Santa's cabin. Only the left window is lit at the start.</summary>
    /// <param name="side">-1 for the left window, 1 for the right window.</param>
    static void AddWindow(SceneObject cabin, int side)
    {
        var window = cabin.AddChild("Window", new(side * GrottoModels.WindowX, GrottoModels.WindowSill, -.5f));
        window.AddRenderer(GrottoModels.Window);
        window.AddTouchArea(new Vector3(3.6f, 3, 1), new(0, 1.2f, 0));
        var light = window.Add<LightUpWindow>();
        light.pane = window.AddChild("Pane").AddRenderer(GrottoModels.Pane);
        light.shine = window.AddChild("Shine", new(0, 1.2f, -.3f)).Add<Glow>();
        light.shine.Radius = 2.2f;
        light.aSource = window.Add<SoundSource>();
        light.turnOnClip = Sound.GetClip("sfx_switch_on");
        light.turnOffClip = Sound.GetClip("sfx_switch_off");
        light.turnOnClips = [Sound.GetClip("vo_character_kid_giggle"), Sound.GetClip("vo_character_dad_hello"), Sound.GetClip("vo_cat")];
        light.isLitUp = side < 0;
    }
}
