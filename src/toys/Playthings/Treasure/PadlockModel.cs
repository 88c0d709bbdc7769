namespace Toybox.Toys.Playthings;

/// <summary>3D model of a padlock whose shackle pops up when it opens.</summary>
static class PadlockModel
{
    const float ShackleRadius = .27f;

    /// <summary>Creates a padlock whose shackle pops up when it opens.</summary>
    public static Toy Create(Colour colour)
    {
        const Joint Shackle = Joint.Lid;
        var model = ToyRig.Create(mesh => DrawCase(mesh, colour));
        model.AddMovingPart(Shackle, new(ShackleRadius, .7f, 0), DrawShackle);
        return new()
        {
            Name = "Padlock",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .5f, (pose, open) =>
            {
                // Progress of the opening at which the rising shackle starts to turn aside.
                const float TurnStart = .5f;
                float turn = MathF.Max(open - TurnStart, 0) / (1 - TurnStart);
                pose.Move(Shackle, y: .24f * open);
                pose.Rotate(Shackle, y: 120 * turn);
            }),
        };
    }

    static void DrawCase(MeshBuilder mesh, Colour colour)
    {
        var outline = mesh.CreateRoundedRectangle(radius: .16f, left: -.48f, bottom: 0, right: .48f, top: .78f);
        mesh.SetPaint(colour).AddExtruded(outline, thickness: .34f, edgeRadius: .1f);
        mesh.DrawAt(new(0, .42f, -.18f), DrawKeyhole);

        static void DrawKeyhole(MeshBuilder mesh)
        {
            mesh.SetPaint(Palette.Night).AddSphere(new(0, .06f, 0), radii: new(.1f, .1f, .03f), detail: 4);
            mesh.AddBox(0, -.08f, 0, size: new(.08f, .22f, .05f), edgeRadius: .02f);
        }
    }

    // Draws the shackle of the padlock. The origin is at its right end, around which the shackle turns.
    static void DrawShackle(MeshBuilder mesh)
    {
        var arch = Angle.DirectionsBetween(20, 160, steps: 5)
            .Select(direction => new Vector3(direction.X * ShackleRadius - ShackleRadius, .22f + direction.Y * ShackleRadius, 0));
        mesh.SetPaint(Materials.Steel).AddTube(radius: .075f, segments: 9,
            [new(0, -.1f, 0), new(0, .2f, 0), .. arch, new(-2 * ShackleRadius, .2f, 0), new(-2 * ShackleRadius, -.1f, 0)]);
    }
}
