namespace Toybox.Toys.Scenery;

/// <summary>3D model of the curtains of a <see cref="WallWindow"/>, hanging from a rod and tied back on both sides.</summary>
sealed record WindowCurtains(float WindowWidth, float WindowHeight, Colour Cloth)
{
    public void Draw(MeshBuilder mesh)
    {
        const float RodOverhang = 1.5f;
        const int FoldsPerSide = 4;
        float rodX = WindowWidth / 2 + RodOverhang;
        float rodY = WindowHeight + .6f;
        mesh.Paint = Palette.Cocoa.Mix(Palette.Straw, .5f);
        mesh.AddCrossbar(radius: .11f, left: -rodX, right: rodX, segments: 12, y: rodY, z: -.6f);
        foreach (float side in Drawing.BothSides)
            for (int fold = 0; fold < FoldsPerSide; fold++)
            {
                mesh.Paint = Cloth.Mix(Palette.Milk, fold % 2 * .18f).WithGloss(.1f);
                // The folds are closer together where the curtain is tied back.
                mesh.AddTube(radius: .27f, segments: 14,
                    GetFoldPoint(side, fold * .48f, rodY), GetFoldPoint(side, fold * .38f, rodY * .62f),
                    GetFoldPoint(side, fold * .17f, rodY * .26f), GetFoldPoint(side, fold * .27f, -.5f));
            }

        // Returns a point on a fold of the curtain.
        Vector3 GetFoldPoint(float side, float distance, float y) => new(side * (WindowWidth / 2 + .95f - distance), y, -.75f);
    }
}
