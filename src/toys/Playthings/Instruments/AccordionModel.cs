namespace Toybox.Toys.Playthings;

/// <summary>3D model of an accordion with moving bellows.</summary>
static class AccordionModel
{
    const Joint Bellows = Joint.Stick;
    const Joint BassSide = Joint.HandRight;

    /// <summary>Creates an accordion whose bellows move while the animator parameter "IsWorking" is set.</summary>
    public static Toy Create(Colour colour)
    {
        var model = ToyRig.Create(mesh => DrawMelodySide(mesh, colour));
        model.AddMovingPart(Bellows, new(-.42f, 0, 0), mesh => DrawBellows(mesh, colour));
        model.AddMovingPart(BassSide, new(.42f, 0, 0), mesh => DrawBassSide(mesh, colour));
        return Toy.CreateWorkingToy("Accordion", model, seconds: 2, [PullBellows]);

        static void PullBellows(Pose pose, float time, float clipSeconds)
        {
            float extension = .5f - .5f * MathF.Cos(time / clipSeconds * MathF.Tau);
            pose.Scale(Bellows, 1 + .75f * extension, 1, 1);
            pose.Move(BassSide, x: .62f * extension);
        }
    }

    static void DrawMelodySide(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(-.62f, 0, 0, size: new(.42f, 1.3f, .7f), edgeRadius: .12f, steps: 3);
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < 8; i++) mesh.AddBox(-.66f, .16f + i * .14f, -.37f, size: new(.3f, .115f, .08f), edgeRadius: .03f, steps: 1);
    }

    static void DrawBellows(MeshBuilder mesh, Colour colour)
    {
        for (int i = 0; i < 7; i++)
        {
            bool isOuterFold = i % 2 == 0;
            mesh.Paint = (isOuterFold ? Palette.Milk : Palette.Night.Mix(colour, .4f)).WithGloss(.2f);
            Vector3 size = isOuterFold ? new(.1f, 1.2f, .62f) : new(.1f, 1.05f, .5f);
            mesh.AddBox(.06f + i * .11f, .65f, 0, size, edgeRadius: .03f, steps: 1);
        }
    }

    static void DrawBassSide(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(.17f, 0, 0, size: new(.34f, 1.3f, .7f), edgeRadius: .12f, steps: 3);
        for (int i = 0; i < 12; i++)
            mesh.SetPaint(ColourSequences.Notes[i % 8])
                .AddSphere(new(.09f + i % 2 * .16f, .22f + i / 2 * .17f, -.35f), radius: .05f, detail: 3);
    }
}
