namespace Mobbi.SpaceShuttle;

/// <summary>Glowing crystals around the aliens' craters, which chime when tapped.</summary>
static class CrystalGarden
{
    /// <summary>Adds five glowing crystals, which chime when tapped.</summary>
    public static void AddCrystals(this SubScene scene)
    {
        Colour turquoise = new(0x4FF0D8);
        Colour pink = new(0xFF8AD8);
        Colour lime = new(0x9CF07A);
        scene.AddCrystal(x: -6.2f, z: 7, scale: 1.7f, turquoise);
        scene.AddCrystal(x: 6.4f, z: 7.4f, scale: 2, pink);
        scene.AddCrystal(x: .3f, z: 9.4f, scale: 1.9f, lime);
        scene.AddCrystal(x: -5.6f, z: -2.6f, scale: 1, pink);
        scene.AddCrystal(x: 5.7f, z: -2.9f, scale: 1.1f, turquoise);
    }

    static void AddCrystal(this SubScene scene, float x, float z, float scale, Colour colour)
    {
        var crystal = scene.Add("Crystal", new(x, 0, z), new(0, x * 30, 0), scale);
        crystal.Transform.Sizing = Sizing.Toy;
        crystal.WithModel(AlienToys.Crystal, colour);
        // The glow is above the foot of the crystal. Otherwise, the ground would cut it off.
        crystal.AddChild("Shine", new(0, 1.4f, -.5f)).Add<Glow>(glow =>
        {
            glow.Colour = colour;
            glow.Radius = 1.7f;
            glow.Intensity = .6f;
        });
        crystal.AddTouchArea(new Vector3(2, 2.6f, 2), new(0, 1.3f, 0));
        crystal.AddTapResponse(sound: "glass_chime");
    }
}
