using static Toybox.Palette;

namespace Mobbi.HomeDecorating;

/// <summary>3D model of the basin on the kitchen counter.</summary>
static class BasinModel
{
    /// <summary>3D model of a round basin on the kitchen counter, with a water tap at the back.</summary>
    public static readonly Model Basin = Model.Create(static mesh =>
    {
        DrawBowl();
        DrawTap();
        DrawHandle(-.34f, Poppy);
        DrawHandle(.34f, Ocean);

        void DrawBowl()
        {
            mesh.Paint = Milk.WithGloss(.7f);
            mesh.AddRevolved(segments: 36, edgeRadius: .05f, new(0, 0), new(.5f, 0), new(.82f, .5f), new(.74f, .5f),
                new(.5f, .14f), new(0, .12f));
            // Water.
            mesh.Paint = Palette.Sky.WithGloss(.9f);
            mesh.AddRevolved(new(0, .34f, 0), segments: 30, edgeRadius: .02f, new(.63f, 0), new(.6f, .03f), new(0, .03f));
        }

        void DrawTap()
        {
            Vector3[] bends = [new(0, 0, 1), new(0, 1, 1), new(0, 1.42f, .78f), new(0, 1.42f, .3f), new(0, 1.16f, .14f)];
            mesh.Paint = new Colour(0xD7E1EA).WithGloss(.9f);
            mesh.AddTube(radius: .085f, segments: 10, Splines.CreateCatmullRomCurve(bends, 5));
            mesh.AddRevolved(new(0, 0, 1), segments: 18, edgeRadius: .03f, new(0, 0), new(.2f, 0), new(.16f, .12f), new(0, .12f));
        }

        void DrawHandle(float x, Colour colour)
        {
            mesh.Paint = colour.WithGloss(.6f);
            mesh.AddSphere(new(x, .2f, .98f), radius: .13f, detail: 5);
        }
    });
}
