namespace Toybox.Toys.Playthings;

/// <summary>3D model of a music box with a dancer.</summary>
static class MusicBoxModel
{
    const Joint Dancer = Joint.Turret;
    const Joint Crank = Joint.HandRight;

    /// <summary>Creates a music box. Its dancer spins while the lid is closed, and rises as the lid opens.</summary>
    public static Toy Create(Colour colour)
    {
        const float FoldedDancerScale = .35f;
        var model = ToyRig.Create(mesh => DrawBox(mesh, colour));
        model.AddMovingPart(Joint.Lid, new(0, .62f, .5f), mesh => DrawLid(mesh, colour));
        model.AddMovingPart(Dancer, new(0, .36f, 0), MusicBoxDancer.Draw);
        model.AddMovingPart(Crank, new(.66f, .3f, 0), DrawCrank);
        return new()
        {
            Name = "Music box", RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .8f, PoseOpening, idle: Clip.Loop("Music box", seconds: 4, PosePlaying)),
        };

        // Poses a music box that plays. While the lid is closed, the dancer is scaled down to fit below it.
        static void PosePlaying(Pose pose, float t)
        {
            pose.Rotate(Dancer, y: 90 * t);
            pose.Rotate(Crank, x: 90 * t);
            ScaleDancer(pose, FoldedDancerScale);
        }

        static void PoseOpening(Pose pose, float open)
        {
            pose.Rotate(Joint.Lid, x: 102 * open);
            ScaleDancer(pose, FoldedDancerScale + .65f * open);
        }

        static void ScaleDancer(Pose pose, float scale) => pose.Scale(Dancer, scale, scale, scale);
    }

    static void DrawBox(MeshBuilder mesh, Colour colour)
    {
        OpenBox.Draw(mesh.SetPaint(colour), width: 1.25f, height: .62f, depth: 1.05f, thickness: .1f);
        mesh.SetPaint(Palette.Poppy.WithGloss(.08f)).AddStandingBox(0, .1f, 0, size: new(1.08f, .28f, .88f), edgeRadius: .03f);
        mesh.SetPaint(Palette.Honey)
            .AddExtruded(new(0, .32f, -.53f), Garden.CreatePetals(mesh, 5, inner: .08f, outer: .18f), thickness: .05f, edgeRadius: .02f);
    }

    static void DrawLid(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.Mix(Palette.Milk, .15f)).AddBox(0, .08f, -.5f, size: new(1.3f, .2f, 1.1f), edgeRadius: .08f, steps: 3);
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .5f)).AddBox(0, -.03f, -.5f, size: new(1, .04f, .8f), edgeRadius: .015f, steps: 1);
    }

    static void DrawCrank(MeshBuilder mesh)
    {
        mesh.SetPaint(Materials.Brass)
            .AddTube(radius: .035f, segments: 7, new(-.05f, 0, 0), new(.14f, 0, 0), new(.14f, .2f, 0), new(.28f, .2f, 0));
    }
}
