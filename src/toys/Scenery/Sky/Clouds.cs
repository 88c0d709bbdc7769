namespace Toybox.Toys.Scenery;

/// <summary>3D models of clouds and rainbows.</summary>
public static class Clouds
{
    /// <summary>Adds a cloud to the mesh.</summary>
    /// <param name="kind">Even for a large cloud, odd for a small one.</param>
    /// <param name="hasStick">Whether the cloud stands on a long stick, like the scenery of a toy theatre.</param>
    public static void AddCloud(this MeshBuilder mesh, int kind = 0, bool hasStick = true, Colour? colour = null)
    {
        bool isLarge = kind % 2 == 0;
        (Vector3 Centre, float Radius)[] puffs = isLarge
            ? [(new(0, .9f, 0), 1.15f), (new(-1.35f, .55f, 0), .8f), (new(1.3f, .6f, .1f), .9f), (new(2.2f, .35f, 0), .5f)]
            : [(new(-.5f, .8f, 0), .95f), (new(.7f, .6f, 0), .8f), (new(-1.6f, .35f, 0), .5f), (new(1.55f, .35f, 0), .5f)];
        mesh.Paint = (colour ?? Palette.Milk).WithGloss(.25f);
        Vector4[] balls = [.. puffs.Select(static puff => new Vector4(puff.Centre, puff.Radius))];
        mesh.AddMetaballs(balls, blendDistance: .35f, detail: 14, floor: 0);
        if (hasStick) mesh.AddPole(radius: .09f, bottom: -12, top: .5f, segments: 8, z: .2f);
    }

    /// <summary>Adds a semicircular rainbow of six colours to the mesh. It stands on the ground.</summary>
    public static void AddRainbow(this MeshBuilder mesh, float radius = 9)
    {
        const float BandWidth = .42f;
        Colour[] colours = [Palette.Poppy, Palette.Carrot, Palette.Honey, Palette.Leaf, Palette.Sky, Palette.Plum];
        for (int i = 0; i < colours.Length; i++)
        {
            float outer = radius - i * BandWidth;
            var band = Angle.RingSector(outer - BandWidth, outer, 0, 180, mesh.GetStepCount(36, min: 16));
            mesh.Paint = colours[i].Mix(Palette.Milk, .18f).WithGloss(.3f);
            mesh.AddExtruded(mesh.RoundedOutline(radius: .05f, band), thickness: .5f, edgeRadius: .1f);
        }
        // Both ends of the rainbow rest on a cloud.
        Vector4[] cloud = [new(0, .45f, 0, 1.1f), new(-1.3f, .25f, -.1f, .75f), new(1.3f, .25f, -.1f, .8f), new(.3f, .2f, -.8f, .6f)];
        mesh.Paint = Palette.Milk.WithGloss(.25f);
        foreach (float side in Drawing.BothSides)
            using (mesh.PushTransform(side * (radius - 1.25f), 0, 0))
                mesh.AddMetaballs(cloud, blendDistance: .3f, detail: 10, Garden.GroundCutHeight);
    }
}
