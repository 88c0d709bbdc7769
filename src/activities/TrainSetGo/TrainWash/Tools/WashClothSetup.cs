namespace Mobbi.TrainSetGo;

/// <summary>Extension methods that add hanging cloths to the train wash.</summary>
static class WashClothSetup
{
    /// <summary>
    /// Adds a shower curtain that swings up when tapped. It is 2.4 units wide and 2 units long, and hangs from arms that reach 1.7 units
    /// towards the camera.
    /// </summary>
    /// <param name="position">Centre of the hinge, on a beam or a wall.</param>
    public static void AddWashCloth(this StationGround ground, Vector3 position)
    {
        var flap = ground.Object.AddChild("Wash cloth", position, WashCloth_TWSH.Down);
        var arms = flap.AddPart("Arms", ToolShapes.CurtainFrame, angles: -WashCloth_TWSH.Down);
        foreach (var cloth in arms.HangCloths(4, new(0, 0, -ToolShapes.CurtainArmLength), width: .54f, length: 2))
            cloth.Object.WithBoxCollider(new(.8f, 2.4f, .4f), new(0, -.8f, 0));
        flap.Add<WashCloth_TWSH>();
    }

    /// <summary>Hangs a row of cloth strips from a bar.</summary>
    /// <param name="position">Centre of the row, relative to the bar.</param>
    public static List<Cloth> HangCloths(this SceneObject bar, int count, Vector3 position, float width, float length)
    {
        return [.. Enumerable.Range(0, count).Select(Hang)];

        Cloth Hang(int i)
        {
            var strip = bar.AddChild("Strip", position.Add(x: (i - (count - 1) / 2f) * width));
            // The strip of cloth always faces the sun, even if the bar is rotated.
            strip.Add<StaysUpright>();
            strip.Add<MeshRenderer>(renderer => renderer.IsLit = true).Colour = i % 2 == 0 ? Palette.Blossom : Palette.Milk;
            return strip.Add<Cloth>(cloth =>
            {
                cloth.Size = new(width - .14f, length);
                cloth.CellSize = .36f;
            });
        }
    }
}
