namespace Mobbi.UnderTheSea;

/// <summary>Creates the water around the pier: the surface, the depths below, and the front face, where touches make waves.</summary>
static class HarbourWater
{
    /// <summary>Z coordinate of the water's front face.</summary>
    public const float FrontZ = -3.2f;

    /// <summary>Adds the sea surface, which reaches to the horizon.</summary>
    public static void AddSurface(SubScene scene)
    {
        var model = Model.Create(static mesh => mesh.AddBoxTop(width: 140, depth: 40, edgeRadius: .002f));
        var surface = scene.Add("Sea", new(0, -.08f, FrontZ + 20)).AddRenderer(model, RenderRole.Water);
        surface.Colour = new(0x2C88B0);
        surface.Opacity = .95f;
    }

    /// <summary>Adds the background image of the water between the surface and the sea floor, which gets darker with depth.</summary>
    public static void AddDepths(SubScene scene)
    {
        var gradient = SeaSceneExtensions.CreateTexture(width: 8, height: 128, """
            <linearGradient id='d' x1='0' y1='0' x2='0' y2='1'><stop offset='0' stop-color='#2c98b8'/>
            <stop offset='1' stop-color='#0e5068'/></linearGradient><rect width='8' height='128' fill='url(#d)'/>
            """);
        scene.Add("Depths", new(0, SeaFloor.Height / 2, 9)).AddRenderer(gradient, new(170, -SeaFloor.Height)).SortingOrder = -2;
    }

    /// <summary>Adds the water in front of the pier. The submarine and the player's touches make waves in it.</summary>
    public static void AddFront(SeaSubScene scene, SubmarineController submarine)
    {
        var water = scene.Add("Water", new(0, 0, FrontZ)).AddWaterSection(new(36, 6), """
            <stop offset='.01' stop-color='#fff'/><stop offset='.025' stop-color='#48c0d8' stop-opacity='.75'/>
            <stop offset='.3' stop-color='#1880b0' stop-opacity='.5'/><stop offset='1' stop-color='#1880b0' stop-opacity='0'/>
            """);
        var taps = water.Add<SubmarineTapWaterSplasher>();
        taps.proceduralWater = water;
        taps.aSource = scene.Add<SoundSource>(name: "Water sounds");
        scene.AddTouchArea("Water front", new(0, -2.5f, 3), new(36, 4, .1f), pointer =>
        {
            taps.OnFacePointerDown(pointer);
            taps.aSource.PlayOneShot(SeaSounds.GetBubbleSound());
        });
        scene.AddTouchArea("Water top", new(0, -.1f, 12), new(50, .1f, 20), taps.OnSurfPointerDown);
        var surfaceTrigger = scene.Add("Surface", new(0, -1.7f, 0)).AddTouchArea(new Vector3(36, .1f, 1));
        foreach (var disturber in (WaterDisturber[])[submarine.Add<WaterFaceSplasher>(), submarine.Add<Rippler>()])
        {
            disturber.proceduralWater = water;
            disturber.triggerCollider = surfaceTrigger;
        }
    }
}
