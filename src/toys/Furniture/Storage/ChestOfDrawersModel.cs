namespace Toybox.Toys.Furniture;

/// <summary>3D model of a chest of drawers with folded clothes.</summary>
static class ChestOfDrawersModel
{
    static readonly Joint[] drawerJoints = [Joint.Lid, Joint.Boom, Joint.Stick, Joint.Scoop];

    /// <summary>Creates the rigged model of a chest of drawers with folded clothes inside.</summary>
    public static RiggedModel Create(float width, float height, float depth, Colour wood, Colour fronts, int drawerCount)
    {
        const float DrawersBottom = .22f, DrawersMargin = .3f, DrawerGap = .16f;
        var model = ToyRig.Create(mesh => DrawCase(mesh.SetPaint(wood), new(width, height, depth)));
        float drawerSpacing = (height - DrawersMargin) / drawerCount;
        Vector3 drawerSize = new(width - .4f, drawerSpacing - DrawerGap, depth - .3f);
        for (int i = 0; i < drawerCount; i++) AddDrawer(i);
        return model;

        void AddDrawer(int index)
        {
            float y = DrawersBottom + (index + .5f) * drawerSpacing;
            model.AddMovingPart(drawerJoints[index], new(0, y, -depth / 2), mesh => DrawDrawer(mesh, firstClothesColour: index));
        }

        void DrawDrawer(MeshBuilder mesh, int firstClothesColour)
        {
            DrawerModel.DrawFront(mesh, drawerSize, fronts);
            if (mesh.Level == DetailLevel.Far) return;
            DrawerModel.DrawBox(mesh, drawerSize, wood.Mix(Palette.Cocoa, .15f).WithGloss(.3f));
            DrawerModel.DrawFoldedClothes(mesh, drawerSize, firstClothesColour);
        }
    }

    /// <summary>Poses a chest of drawers with its drawers pulled out. Lower drawers slide out further than upper ones.</summary>
    /// <param name="open">How far the drawers are pulled out, from 0 for closed to 1 for open.</param>
    public static void SlideDrawers(Pose pose, float open)
    {
        const float ReachDifference = .28f;
        for (int i = 0; i < drawerJoints.Length; i++) pose.Move(drawerJoints[i], z: -open * (1 - i * ReachDifference));
    }

    static void DrawCase(MeshBuilder mesh, Vector3 size)
    {
        mesh.AddStandingBox(size, edgeRadius: .12f);
        mesh.AddStandingBox(0, size.Y - .05f, -.06f, size: new(size.X + .3f, .26f, size.Z + .3f), edgeRadius: .1f);
        mesh.ForBothSides(size.X / 2 - .2f,
            x => mesh.AddStandingBox(x, -.02f, -size.Z / 2 + .1f, size: new(.34f, .2f, .34f), edgeRadius: .08f));
    }
}
