/*
 * Sets up the brick puzzle and leaves the play to a ModelTable. Furnish lays the table and makes
 * the BrickBuilding that holds it as its lowest row, then fills the ModelTable with designs, the
 * models built from them, a ghost brick, onlookers and confetti. Designs and models share one
 * index, which the ModelTable relies on when it looks up a part.
 */
using Mobbi;
using Toybox.Toys.Building;

namespace Toybox.Examples;

/// <summary>
/// A creature of bricks flies apart, and the child puts it together again: by dragging, or just by tapping the brick that comes next. Who
/// waits is shown how it goes on.
/// </summary>
sealed class BrickPuzzle : Meadow
{
    /// <summary>Where loose bricks fall, out of the way of the table.</summary>
    const float Front = -4.1f;

    /// <summary>
    /// One layer up, because the models stand on the table, which lies at the same place with Y =
    /// 0.
    /// </summary>
    static readonly Vector3 top = new(0, Grid.Layer, 1.4f);

    /// <summary>
    /// Each part has a shape, a colour, its x and the layer where it begins. Heights have to add
    /// up: the robot's Block(5, 3) begins at layer 2 and ends at 5, where the round brick begins. A
    /// part's place in this list is also the number by which the ModelTable finds it for the ghost.
    /// </summary>
    static readonly BrickModel dragon = new("Dragon",
        new(BrickShape.Block(2), Palette.Carrot, -2.5f, 0), new(BrickShape.Block(2), Palette.Carrot, 2.5f, 0),
        new(BrickShape.Block(7), Palette.Honey, 0, 2),
        new(BrickShape.Cone(2, 2), Palette.Poppy, -2.5f, 4), new(BrickShape.Cone(2, 2), Palette.Poppy, -.5f, 4),
        new(BrickShape.Block(2), Palette.Honey, 2.5f, 4), new(BrickShape.Block(3, 4), Palette.Honey, 3, 6, Print(Face.Happy)),
        new(BrickShape.Cone(), Palette.Ocean, 2.5f, 10)),
        robot = new("Robot",
        new(BrickShape.Block(2), Palette.Ocean, -1.5f, 0), new(BrickShape.Block(2), Palette.Ocean, 1.5f, 0),
        new(BrickShape.Block(5, 3), Palette.Sky, 0, 2), new(BrickShape.Round(), Palette.Honey, .5f, 5),
        new(BrickShape.Block(4, 4), Palette.Milk, .5f, 7, Print(Face.Excited)),
        new(BrickShape.Cone(1, 2), Palette.Poppy, -1, 11), new(BrickShape.Cone(1, 2), Palette.Poppy, 2, 11));

    protected override void Furnish()
    {
        var eye = Find("Camera")!.Get<Camera>()!;
        eye.Transform.SetPose(new(0, 8.6f, -23.5f), Angle.Turn(10, 0, 0));
        Find("Sun")!.Transform.Position = new(-9, 13, 44);

        var table = Add(new BuildingBrick<FreeBuildBasePlate>(BrickShape.Block(16, 1, deep: 4), Palette.Milk.Mix(Palette.Plum, .3f)),
            top with { Y = 0 }, name: "Table")
            .Get<FreeBuildBasePlate>()!;
        table.Interactable = false;
        // What stands on the table counts as the lowest row.
        var building = Add<BrickBuilding>(top, "Building");
        // The ModelTable adds this same table again after each round, so both have to use one
        // object.
        building.AnchoredKiroBricks.Add(table);
        building.aSource = building.With<SoundSource>();
        (building.clickAudioClip, building.unclickAudioClip) = (Sound.Clip("brick_click"), Sound.Clip("brick_unclick"));

        // Nothing rolls out of reach.
        foreach (float x in new[] { -8.4f, 8.4f }) Add<BoxCollider>(new(x, 5, Front), "Edge").Size = new(.2f, 10, 2);

        var game = Add<ModelTable>(name: "Game");
        game.table = table;
        game.With<SoundSource>();
        // Forty units to the left, far beyond the edges at 8.4 that hold the loose bricks.
        building.humanBricks = [Add("Where loose bricks fall", new(-40, 0, Front)).With<OutlineHumanBrick>()];
        foreach (var (look, at, yaw) in new[] { (Folk.Zuri, new Vector3(-8.7f, 0, Front), 150f), (Folk.Otto, new(9.2f, 0, -1), 212) })
            game.onlookers.Add(Add(Toy.Person(look), at, yaw).With<Onlooker>());

        game.designs = [dragon, robot];
        // One loop fills the models from the designs, which keeps both lists in the same order.
        // Adding to only one of them would make the ghost show parts of another creature.
        foreach (var design in game.designs)
        {
            var model = Add(design, top).Get<BuildBlueprint>()!;
            model.spawnPositions = [Add($"Place of the {design.Name}", top).Transform];
            game.models.Add(model);
        }
        // Stays hidden until the game asks for a hint. The sparkles hang below it, so they come
        // and go with it.
        var ghost = Add("Ghost");
        ghost.IsActive = false;
        game.ghost = ghost.With<ModelRenderer>(look => (look.Opacity, look.Role) = (.62f, Role.Clear));
        Add(Spray.Sparkles, new(0, .5f, -1), parent: ghost.Transform);
        // The left cannon leans by -20 and the right one by 20, which tips both towards the
        // middle.
        foreach (var (x, lean) in new[] { (-9f, -20), (9f, 20) })
        {
            var cannon = Add(Spray.Confetti, new(x, 0, 1));
            cannon.Transform.LocalAngles = new(0, 0, lean);
            game.confetti.Add(cannon.Get<ParticleSystem>()!);
        }
    }

    /// <summary>
    /// The number of the face picks the cell, so the order of the Face values has to match the
    /// order on the sheet.
    /// </summary>
    static Picture Print(Face face) => FaceSheet.Open.Picture.Cell(4, 8, (int)face);
}
