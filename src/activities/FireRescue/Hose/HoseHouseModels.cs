namespace Mobbi.FireRescue;

/// <summary>3D models of the house beside the hose board.</summary>
static class HoseHouseModels
{
    public static readonly Colour StoneColour = new(0xF3E4CF);

    const float BalconyFront = -.85f;

    /// <summary>3D model of a glazed balcony door with shutters.</summary>
    public static readonly Model Door = Model.Create(static mesh =>
    {
        const float Height = 2.15f;
        const float HalfWidth = .62f;
        mesh.SetPaint(StoneColour.WithGloss(.3f))
            .AddBox(0, Height / 2 + .05f, 0, new(2 * HalfWidth + .26f, Height + .2f, .14f), edgeRadius: .05f);
        mesh.SetPaint(new Colour(0x8FC1CF).WithGloss(.9f));
        mesh.ForBothSides(HalfWidth / 2,
            x => mesh.AddBox(x, Height / 2, -.06f, new(HalfWidth - .1f, Height - .12f, .06f), edgeRadius: .02f));
        mesh.SetPaint(new Colour(0x9FC9A8).WithGloss(.3f));
        mesh.ForBothSides(HalfWidth + .46f, x => DrawShutter(mesh, x, Height));
    });

    /// <summary>Creates the 3D model of a house's quoins, the pale cornerstones.</summary>
    /// <param name="height">Height of the top of the quoins.</param>
    public static Model CreateQuoins(float height) => Model.Create(mesh =>
    {
        const float StoneHeight = .6f;
        mesh.SetPaint(StoneColour.WithGloss(.2f));
        for (int i = 0; i * StoneHeight < height; i++)
        {
            bool isLong = i % 2 == 1;
            Vector3 size = new(isLong ? .45f + .2f : .45f, StoneHeight - .03f, .5f);
            mesh.AddBox(isLong ? .1f : 0, (i + .5f) * StoneHeight, 0, size, edgeRadius: .05f);
        }
    });

    /// <summary>Creates the 3D model of a balcony with a low railing. The origin is at floor level.</summary>
    public static Model CreateBalcony(float width, Colour rail) => Model.Create(mesh =>
    {
        const float Depth = 1.75f;
        mesh.SetPaint(StoneColour.WithGloss(.3f)).AddBox(0, -.12f, BalconyFront + Depth / 2, new(width, .24f, Depth), edgeRadius: .07f);
        mesh.ForBothSides(width / 2 - .4f, x => mesh.AddBox(x, -.36f, .3f, new(.2f, .34f, 1), edgeRadius: .07f));
        mesh.SetPaint(rail.WithGloss(.6f));
        DrawRailing(mesh, width);
    });

    static void DrawShutter(MeshBuilder mesh, float x, float height)
    {
        mesh.AddBox(x, height / 2, -.04f, new(.58f, height, .12f), edgeRadius: .04f);
        for (int slat = 0; slat < 8; slat++) mesh.AddBox(x, .22f + slat * .245f, -.11f, new(.44f, .13f, .05f), edgeRadius: .02f, steps: 1);
    }

    static void DrawRailing(MeshBuilder mesh, float width)
    {
        const float Height = .32f;
        const float BarSpacing = .36f;
        const float WallZ = .8f;
        const float FrontZ = BalconyFront + .1f;
        float endX = width / 2 - .08f;
        mesh.AddTube(radius: .045f, segments: 8, new(-endX, Height, WallZ), new(-endX, Height, FrontZ));
        mesh.AddTube(radius: .045f, segments: 8, new(endX, Height, WallZ), new(endX, Height, FrontZ));
        mesh.AddTube(radius: .045f, segments: 8, new(-endX, Height, FrontZ), new(endX, Height, FrontZ));
        int barCount = (int)(width / BarSpacing);
        for (int i = 0; i <= barCount; i++)
        {
            float x = 2 * endX * (i / (float)barCount - .5f);
            mesh.AddTube(radius: .025f, segments: 6, new(x, 0, FrontZ), new(x, Height, FrontZ));
        }
    }
}
