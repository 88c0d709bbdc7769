using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of an ice cream sundae.</summary>
static class SundaeModel
{
    const float BallRadius = .46f;
    const float TopBallY = 2.3f;

    /// <summary>Adds an ice cream sundae to the mesh: four scoops in a glass, with chocolate sauce, a cherry and a wafer.</summary>
    public static void Draw(MeshBuilder mesh, Colour firstColour, Colour secondColour)
    {
        const float GlassHeight = 1.7f;
        Vector2[] foot = [new(0, 0), new(.6f, 0), new(.55f, .1f), new(.12f, .24f), new(.12f, .6f)];
        Vector2[] bowl =
            [new(.8f, 1.15f), new(.95f, GlassHeight), new(.86f, GlassHeight), new(.7f, 1.3f), new(0, 1.2f)];
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .5f)).AddRevolved(segments: 30, edgeRadius: .05f, [.. foot, .. bowl]);
        AddBall(firstColour, new(-.38f, GlassHeight + .05f, -.15f));
        AddBall(secondColour, new(.4f, GlassHeight + .02f, -.1f));
        AddBall(Palette.Milk, new(0, TopBallY - .5f, .36f));
        AddBall(Palette.Blossom, new(0, TopBallY, 0));
        DrawSauce(mesh);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(0, TopBallY + .62f, 0), radius: .17f, detail: 4);
        using (mesh.PushTransform(new Vector3(.55f, TopBallY - .2f, .2f), roll: -24))
            mesh.SetPaint(IceCreamConeModel.Waffle.WithGloss(.2f)).AddBox(new(.16f, 1.5f, .16f), edgeRadius: .04f, steps: 1);

        void AddBall(Colour colour, Vector3 position) => mesh.SetPaint(colour.WithGloss(.45f)).AddSphere(position, BallRadius, detail: 6);
    }

    static void DrawSauce(MeshBuilder mesh)
    {
        const float SauceY = 2.42f;
        mesh.SetPaint(Chocolate)
            .AddRevolved(new(0, SauceY, 0), segments: 20, edgeRadius: .04f, new(.42f, -.02f), new(.36f, .18f), new(0, .38f));
        foreach (float angle in stackalloc[] { -90f, -20, 60, 190 })
        {
            var direction = Angle.Direction(angle);
            mesh.AddTube(radius: .09f, segments: 7,
                direction.AtRadius(.36f, SauceY + .1f), direction.AtRadius(BallRadius, SauceY - .2f));
        }
    }
}
