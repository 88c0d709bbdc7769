namespace Toybox.Toys.Playthings;

/// <summary>Model of a furnished doll's house that is open at the front.</summary>
static class DollsHouseModel
{
    /// <summary>Draws a furnished doll's house that is open at the front.</summary>
    public static void Draw(MeshBuilder mesh, Colour walls, Colour roof)
    {
        const float HalfWidth = 1.4f, Depth = 1.1f;
        DrawWallsAndFloors();
        DrawRoof();
        DrawBed();
        DrawBath();
        DrawTableAndChairs();
        DrawSofa();
        mesh.SetPaint(Palette.Blossom)
            .AddExtruded(new(0, 2.75f, .42f), Symbols.CreateHeart(mesh, radius: .25f), thickness: .1f, edgeRadius: .03f);

        void DrawWallsAndFloors()
        {
            mesh.SetPaint(walls);
            mesh.ForBothSides(HalfWidth, x => mesh.AddStandingBox(x, 0, 0, new(.14f, 2.4f, Depth), edgeRadius: .05f));
            mesh.AddStandingBox(0, 0, Depth / 2 - .06f, new(2 * HalfWidth, 2.4f, .12f), edgeRadius: .04f);
            mesh.SetPaint(Materials.VarnishedBirch);
            foreach (float y in stackalloc[] { 0f, 1.15f, 2.3f })
                mesh.AddStandingBox(0, y, 0, new(2 * HalfWidth + .05f, .12f, Depth + .04f), edgeRadius: .045f);
            mesh.SetPaint(walls.Mix(Palette.Milk, .4f))
                .AddStandingBox(.1f, .1f, .05f, new(.1f, 1.1f, Depth - .15f), edgeRadius: .03f, steps: 1);
            mesh.AddStandingBox(-.25f, 1.25f, .05f, new(.1f, 1.1f, Depth - .15f), edgeRadius: .03f, steps: 1);
        }

        void DrawRoof()
        {
            mesh.SetPaint(roof);
            foreach (float side in stackalloc[] { -1f, 1f })
                using (mesh.PushTransform(new Vector3(side * .78f, 2.93f, 0), roll: side * -37))
                    mesh.AddBox(new(2.05f, .16f, Depth + .25f), edgeRadius: .07f);
            mesh.SetPaint(walls).AddExtruded(new(0, 0, Depth / 2 - .08f),
                mesh.RoundedOutline(.03f, new(-1.25f, 2.38f), new(1.25f, 2.38f), new(0, 3.4f)), thickness: .1f, edgeRadius: .03f);
            mesh.SetPaint(Palette.Poppy).AddStandingBox(.85f, 2.9f, .2f, new(.26f, .75f, .26f), edgeRadius: .05f);
        }

        void DrawBed()
        {
            mesh.SetPaint(Palette.Sky).AddStandingBox(-.82f, 1.27f, 0, new(.85f, .24f, .5f), edgeRadius: .07f);
            mesh.SetPaint(Palette.Milk).AddStandingBox(-1.1f, 1.42f, 0, new(.25f, .16f, .42f), edgeRadius: .06f);
        }

        void DrawBath()
        {
            mesh.SetPaint(Palette.Milk).AddStandingBox(.5f, 1.27f, 0, new(.8f, .3f, .45f), edgeRadius: .12f);
            mesh.SetPaint(Palette.Sky).AddStandingBox(.5f, 1.5f, 0, new(.62f, .08f, .3f), edgeRadius: .03f, steps: 1);
        }

        void DrawTableAndChairs()
        {
            mesh.SetPaint(Palette.Honey).AddRevolved(new(-.7f, .12f, 0), segments: 18, edgeRadius: .03f,
                new(0, 0), new(.07f, 0), new(.07f, .35f), new(.36f, .37f), new(.36f, .44f), new(0, .44f));
            mesh.SetPaint(Palette.Poppy)
                .ForBothSides(.42f, x => mesh.AddStandingBox(-.7f + x * 1.1f, .12f, -.1f, new(.2f, .26f, .2f), edgeRadius: .05f));
        }

        void DrawSofa()
        {
            mesh.SetPaint(Palette.Leaf).AddStandingBox(.85f, .12f, .1f, new(.75f, .3f, .4f), edgeRadius: .1f);
            mesh.AddStandingBox(.85f, .12f, .3f, new(.75f, .55f, .16f), edgeRadius: .07f);
        }
    }
}
