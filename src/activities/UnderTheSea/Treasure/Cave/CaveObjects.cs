namespace Mobbi.UnderTheSea;

/// <summary>
/// Creates the plants, gems and other objects in the cave. They respond to taps, and pressing them also steers the submarine.
/// </summary>
sealed class CaveObjects(SubmarineController submarine)
{
    /// <summary>3D model of a kelp segment with leaves, for the plants inside and around the cave.</summary>
    public static Model KelpLeaves => Kelp.GetLeaves(new(0x48C890), berries: new(0xFFF0A0));

    /// <summary>Adds a coral to the floor of a cave piece.</summary>
    /// <param name="index">Determines the type of coral.</param>
    public void AddCoral(SceneObject piece, int index)
    {
        var toy = (index % 4) switch
        {
            1 => Toy.TubeCoral(new(0xF080C0)),
            2 => Toy.BranchCoral(new(0xFF8070)),
            _ => Toy.BrainCoral(),
        };
        var coral = piece.AddPrefab(toy, new(2.4f, CaveRock.FloorY, 3.4f), yaw: 0, scale: 1.7f);
        RespondToTouch(coral, sound: "bubble_pop");
    }

    /// <summary>Adds a swaying kelp plant to the floor of a cave piece.</summary>
    public void AddKelp(SceneObject piece)
    {
        const int Joints = 4;
        const float Height = Joints * Kelp.JointLength;
        var kelp = piece.AddChild("Kelp", new(-2.4f, CaveRock.FloorY, 4), scale: 1.5f);
        kelp.Add<WavyUnderwaterItem>().joints = Kelp.AddJoints(kelp, KelpLeaves, Joints);
        kelp.AddTouchArea(new Vector3(1.2f, Height, .4f), new(0, Height / 2, 0));
        RespondToTouch(kelp, sound: "leaves_rustle");
    }

    /// <summary>Adds a row of colourful gems to the floor of the side cave.</summary>
    public void AddGems(SceneObject subCave)
    {
        for (int i = 0; i < 6; i++)
        {
            var position = new Vector3(-13 + 2.1f * i, CaveRock.FloorY, 1 + i % 2);
            var gem = subCave.AddPrefab(Toy.Gem(SeaCreatures.FishColours[i]), position, yaw: 40 * i, scale: 1.6f);
            gem.Name = "Gem";
            gem.AddTouchArea(new Vector3(1.2f), new(0, .5f, 0));
            RespondToTouch(gem, sound: "sparkle_short");
        }
    }

    /// <summary>Adds lantern flowers that hang from the ceiling of a cave piece.</summary>
    public void AddLanterns(SceneObject piece)
    {
        var touchSize = new Vector3(2, 2.4f, .6f);
        var lanterns = piece.AddChild("Find", new(-.6f, -CaveRock.FloorY, 2.6f), scale: 1.4f);
        lanterns.AddRenderer(CaveDecorations.Lanterns);
        lanterns.AddTouchArea(touchSize, new(0, -touchSize.Y / 2, 0));
        RespondToTouch(lanterns, sound: "sparkle_short");
    }

    /// <summary>Adds prefabs for the crystals and fossils embedded in the cave's rock.</summary>
    /// <param name="parent">Parent of the prefabs.</param>
    public SceneObject[] AddEmbeddedObjects(SceneObject parent)
    {
        return
        [
            AddEmbeddedObject(CaveDecorations.Crystals, sound: "sparkle_short"),
            AddEmbeddedObject(CaveDecorations.FishBones, sound: "sfx_wood_knock"),
            AddEmbeddedObject(CaveDecorations.Crystals, sound: "sparkle_short"),
            AddEmbeddedObject(CaveDecorations.Ammonite, sound: "sfx_boing_small"),
        ];

        SceneObject AddEmbeddedObject(Model model, string sound)
        {
            var find = parent.AddChild("Find", scale: .72f);
            find.AddRenderer(model);
            find.AddTouchArea(new Vector3(4.4f, 3.4f, .8f));
            RespondToTouch(find, sound);
            return find;
        }
    }

    void RespondToTouch(SceneObject sceneObject, string sound)
    {
        sceneObject.Add<SubmarineDragAndTapNav>().submarineController = submarine;
        sceneObject.AddTapResponse(sound);
    }
}
