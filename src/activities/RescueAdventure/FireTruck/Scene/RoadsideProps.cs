namespace Mobbi.RescueAdventure;

/// <summary>Roadside trees, animals and flowers, which play a sound when tapped.</summary>
static class RoadsideProps
{
    /// <summary>
    /// Adds a random tree to a landscape tile, sometimes with a smaller object and a flower. The selection changes each time the tile
    /// repeats.
    /// </summary>
    public static void AddRoadsideProps(this SubScene scene, ParallaxingElement tile, float x)
    {
        tile.AddRandomOption(mayBeEmpty: false,
            scene.AddProp(Toy.Tree(new(0x8FAE4E)), x, 5.4f, sound: "sfx_leaves_rustle", scale: 1.25f),
            scene.AddProp(Toy.AppleTree(), x, 5, sound: "sfx_leaves_rustle", scale: 1.1f),
            scene.AddProp(Toy.Poplar(), x, 5.8f, sound: "sfx_leaves_rustle", scale: 1.2f));
        // Far enough from the road to stand behind the spectators of the finish gate.
        tile.AddRandomOption(mayBeEmpty: true,
            scene.AddProp(Toy.HayRoll(), x + 2, 5.3f, sound: "sfx_hay_rustle"),
            scene.AddProp(Toy.Bush(), x + 2, 5, sound: "sfx_leaves_rustle"),
            scene.AddProp(Toy.Animal("sheep"), x + 2, 5.1f, sound: "vo_sheep", yaw: 205),
            scene.AddProp(Toy.Sunflower(), x + 1.8f, 4.8f, sound: "sfx_leaves_rustle", scale: 1.1f));
        tile.AddOptional(scene.AddProp(Toy.Flower(), x + 1.1f, -2.3f, sound: "sfx_flower_pop", scale: .6f));
    }

    static SceneObject AddProp(this SubScene scene, Toy toy, float x, float z, string sound, float scale = 1, float yaw = 0) =>
        scene.Add(toy, new(x, 0, z), yaw, scale).AddTapResponse(sound).Object;
}
