namespace Mobbi.RescueAdventure;

/// <summary>Roadside finish gate: two poles with a chequered banner, and spectators.</summary>
static class FinishGate
{
    const float Width = 15.5f;
    const float Height = 8.1f;

    static readonly Model model = Model.Create(static mesh =>
    {
        DrawPoles(mesh);
        DrawChequeredBanner(mesh, topRowY: Height - .4f);
    });

    /// <summary>Adds the finish gate with its spectators.</summary>
    public static FinishLine AddFinishGate(this SubScene scene, BackgroundParalax background, Vector3 position)
    {
        var finish = scene.Add<FinishLine>(position, name: "Finish");
        finish.background = background;
        finish.Object.AddChild("Gate", scale: scene.ToyScale).WithModel(model);
        using var _ = scene.WithParent(finish.Transform);
        finish.backgroundFireman = scene.AddRoundPerson<BackgroundFireman>(Characters.Flarro, new(4.6f, 0, .25f), yaw: 195,
            animatorController: RescueAnimators.Fireman);
        scene.Add(Toy.Animal("cow"), new(5.9f, 0, .6f), yaw: 200, scale: .9f).AddTapResponse(sound: "vo_cow");
        scene.Add(Toy.Balloons(), new(-4.3f, 0, .2f), scale: 1.1f).AddTapResponse(sound: "sfx_balloon_squeak");
        return finish;
    }

    static void DrawPoles(MeshBuilder mesh) => mesh.SetPaint(TruckColours.Red.WithGloss(.4f)).ForBothSides(Width / 2, x =>
    {
        mesh.AddTube(radius: .2f, segments: 12, new(x, 0, 0), new(x, Height + .5f, 0));
        mesh.AddSphere(new(x, Height + .75f, 0), radius: .42f, detail: 6);
    });

    /// <summary>Adds the chequered banner of the finish gate to the mesh: two rows of alternating light and dark squares.</summary>
    /// <param name="topRowY">Y coordinate of the upper row's centre.</param>
    static void DrawChequeredBanner(MeshBuilder mesh, float topRowY)
    {
        const float FieldSize = .8f;
        int columnCount = (int)(Width / FieldSize);
        float fieldWidth = Width / columnCount;
        for (int row = 0; row < 2; row++)
        {
            for (int column = 0; column < columnCount; column++)
            {
                float x = (column + .5f) * fieldWidth - Width / 2;
                float y = topRowY - row * FieldSize;
                bool isLight = (column + row) % 2 == 0;
                var colour = isLight ? Palette.Milk : TruckColours.Navy;
                mesh.SetPaint(colour).AddBox(x, y, 0, new(fieldWidth, FieldSize, .16f), edgeRadius: .02f, steps: 1);
            }
        }
    }
}
