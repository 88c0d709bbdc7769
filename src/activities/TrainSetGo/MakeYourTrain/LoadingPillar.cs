namespace Mobbi.TrainSetGo;

/// <summary>Striped pillar with a stack of bricks on its arm. Pulling its lever drops the bricks into a container.</summary>
static class LoadingPillar
{
    const float ArmHeight = 6.7f;
    const float LoadX = 1.4f;

    static readonly Vector3 leverPosition = new(.1f, 3.7f, -.78f);
    static readonly Colour slate = Palette.Plum.Mix(Palette.Milk, .2f);
    static readonly Colour iron = Palette.Night.Mix(Palette.Milk, .25f);

    static readonly Toy toy = new()
    {
        Name = "Loading pillar",
        Model = Model.Create(static mesh =>
        {
            DrawPost(mesh);
            mesh.SetPaint(Palette.Honey).AddStandingBox(.75f, ArmHeight, 0, new(3, .36f, 1.4f), edgeRadius: .14f);
            mesh.DrawAt(leverPosition with { Z = -.58f }, static mesh => mesh.AddUprightDisc(radius: .5f, thickness: .12f));
            mesh.DrawAt(new(LoadX, 0, 0), DrawLoadingBay);
        }),
    };

    // The lever faces away from the camera by default, so it is rotated by 180 degrees when it is added.
    static readonly Toy lever = new()
    {
        Name = "Lever", CollisionShapes = [CollisionShape.Sphere(.9f, new(0, .9f, 0))], Model = Model.Create(DrawLever),
    };

    public static void AddLoadingPillar(this StationGround ground, Vector3 position)
    {
        const float LoadHeight = 4.2f;
        Colour[] colours = [Palette.Poppy, Palette.Sky, Palette.Leaf, Palette.Carrot];
        var post = ground.Add(toy, position);
        var handle = post.AddChild("Lever", leverPosition, new(0, 180, 0));
        lever.Build(handle);
        var pillar = post.Add<LoadingBricksPillar_TSG>(pillar =>
        {
            pillar.lever = handle.Transform;
            pillar.target = post.AddChild("Skip", new(LoadX, .5f, 0)).Transform;
            pillar.bricks = [.. colours.Select((colour, i) => AddBrick(LoadHeight + i * .6f, colour))];
        });
        // The loading pillar also plays a sound when it is tapped while it is empty.
        post.AddTapResponse(Audio_TrainSetGo.SFX.rem_brick_drop).Tapped += pillar.HandleTap;
        ground.Trigger.OnTrainEnterStation += pillar.HandleTrainEntered;
        ground.Trigger.OnTrainExitStation += pillar.HandleTrainExited;

        SceneObject AddBrick(float height, Colour colour) =>
            post.AddChild("Load", new(LoadX, height, 0), scale: .6f).WithModel(BrickShape.Brick(2).Model, colour);
    }

    static void DrawPost(MeshBuilder mesh)
    {
        Vector3 blockSize = new(1.2f, Grid.BrickHeight - Grid.Gap, 1.2f);
        for (int i = 0; i < 7; i++)
        {
            mesh.SetPaint(i % 2 == 0 ? slate : Palette.Milk);
            mesh.AddStandingBox(0, i * Grid.BrickHeight, 0, blockSize, Grid.EdgeRadius);
        }
    }

    // Adds the loading bay to the mesh: two rails that hold the stack of bricks, and a container below them.
    static void DrawLoadingBay(MeshBuilder mesh)
    {
        const float SkipHeight = 1.7f;
        mesh.SetPaint(iron);
        mesh.ForBothSides(.55f, x => mesh.AddTube(radius: .06f, segments: 6, new(x, 4, 0), new(x, ArmHeight, 0)));
        mesh.SetPaint(Palette.Ocean).AddRevolved(segments: 18, edgeRadius: .08f,
            new(0, 0), new(.65f, 0), new(.95f, SkipHeight), new(.8f, SkipHeight), new(.55f, .3f), new(0, .3f));
        mesh.SetPaint(Palette.Milk).DrawAt(new(0, SkipHeight, 0), static mesh => mesh.AddFlatRing(radius: .88f, thickness: .11f));
    }

    static void DrawLever(MeshBuilder mesh)
    {
        mesh.SetPaint(iron).AddTube(radius: .11f, segments: 8, default, new(0, 1.2f, .1f));
        mesh.AddSphere(default, radius: .24f, detail: 4);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(0, 1.3f, .12f), radius: .38f, detail: 6);
    }
}
