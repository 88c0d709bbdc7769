using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Scenery;

/// <summary>Model of an animated waterfall.</summary>
static class Waterfalls
{
    // Seamless loop of falling water, in which the bands of foam slide down by the height of one band.
    static readonly Clip falling = Loop("Falling water", seconds: 1, Move(FallingWater, y: Advance(-StripeSpacing)));

    const Joint FallingWater = Joint.Tail;

    const float StripeSpacing = .6f;
    const int StripeCount = 5;
    const float FallHeight = 3.3f;

    // Z coordinate of the middle of the pool below the waterfall.
    const float PoolZ = -1.6f;

    static Paint WaterPaint => Palette.Sky.Mix(Palette.Ocean, .3f).WithGloss(1);

    public static Toy CreateWaterfall(Colour rock)
    {
        var model = ToyRig.Create(mesh =>
        {
            mesh.AddWaterfallRock(rock);
            DrawFallingWater(mesh);
            DrawPool(mesh);
            DrawPoolStones(mesh, rock);
            DrawSpray(mesh);
        });
        model.AddMovingPart(FallingWater, default, DrawFoamStripes);
        return new() { Name = "Waterfall", RiggedModel = model, IdleClip = falling };
    }

    static void DrawFallingWater(MeshBuilder mesh)
    {
        var fall = mesh.RoundedOutline(radius: .25f, new(-.62f, .05f), new(-.35f, .05f), new(-.3f, FallHeight - .3f), new(1.3f, FallHeight),
            new(1.3f, FallHeight + .22f), new(-.45f, FallHeight + .1f), new(-.62f, FallHeight - .5f));
        mesh.Paint = WaterPaint;
        using (mesh.PushTransform(Vector3.Zero, yaw: -90)) mesh.AddExtruded(fall, thickness: 2.1f, edgeRadius: .1f);
    }

    static void DrawPool(MeshBuilder mesh)
    {
        mesh.Paint = WaterPaint;
        mesh.AddRevolved(new(0, 0, PoolZ), segments: 30, edgeRadius: .1f, new(2.1f, 0), new(2.1f, .16f), new(0, .18f));
    }

    // Draws the stones around the pool, with a gap where the water falls into it.
    static void DrawPoolStones(MeshBuilder mesh, Colour rock)
    {
        mesh.Paint = rock.Mix(Palette.Milk, .2f).WithGloss(.25f);
        foreach (var direction in Angle.Directions(9, startAngle: 200))
        {
            bool isUnderFall = direction.Y >= .75f;
            if (isUnderFall) continue;
            mesh.AddSphere(new(direction.X * 2.15f, .12f, direction.Y * 2.1f + PoolZ), radii: new(.5f, .32f, .42f), detail: 5);
        }
    }

    static void DrawSpray(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.WithGloss(.3f);
        var spray = Enumerable.Range(0, 5).Select(i => new Vector4((i - 2) * .48f, .2f, -.75f - i % 2 * .14f, .3f));
        mesh.AddMetaballs([.. spray], blendDistance: .1f, detail: 7, floor: .05f);
    }

    static void DrawFoamStripes(MeshBuilder mesh)
    {
        const float BottomY = .75f;
        (float X, float Drop)[] columns = [(-.7f, 0), (-.1f, .3f), (.55f, .12f)];
        mesh.Paint = Palette.Milk.Mix(Palette.Sky, .35f).WithGloss(.6f);
        for (int i = 0; i < StripeCount; i++)
            foreach (var (x, drop) in columns)
            {
                float y = BottomY + i * StripeSpacing - drop + StripeSpacing / 2;
                mesh.AddBox(x, y, -.66f, size: new(.13f, .42f, .1f), edgeRadius: .05f, steps: 1);
            }
    }
}
