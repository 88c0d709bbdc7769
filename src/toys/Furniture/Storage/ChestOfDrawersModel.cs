namespace Toybox.Toys.Furniture;

/// <summary>Model of a chest of drawers with folded clothes.</summary>
static class ChestOfDrawersModel
{
    static readonly Joint[] drawerJoints = [Joint.Lid, Joint.Boom, Joint.Stick, Joint.Scoop];

    /// <summary>Creates the rigged model of a chest of drawers with folded clothes.</summary>
    public static RiggedModel Create(float width, float height, float depth, Colour wood, Colour fronts, int drawerCount)
    {
        var model = ToyRig.Create(mesh =>
        {
            mesh.SetPaint(wood).AddStandingBox(new(width, height, depth), edgeRadius: .12f);
            mesh.AddStandingBox(0, height - .05f, -.06f, size: new(width + .3f, .26f, depth + .3f), edgeRadius: .1f);
            mesh.ForBothSides(width / 2 - .2f,
                x => mesh.AddStandingBox(x, -.02f, -depth / 2 + .1f, size: new(.34f, .2f, .34f), edgeRadius: .08f));
        });
        float drawerSpacing = (height - .3f) / drawerCount;
        Vector3 drawerSize = new(width - .4f, drawerSpacing - .16f, depth - .3f);
        for (int i = 0; i < drawerCount; i++) AddDrawer(i);
        return model;

        void AddDrawer(int index)
        {
            float y = .22f + (index + .5f) * drawerSpacing;
            model.AddMovingPart(drawerJoints[index], new(0, y, -depth / 2), mesh => DrawDrawer(mesh, firstClothesColour: index));
        }

        void DrawDrawer(MeshBuilder mesh, int firstClothesColour)
        {
            DrawerModel.DrawFront(mesh.SetPaint(fronts), drawerSize);
            if (mesh.Level == DetailLevel.Far) return;
            DrawerModel.DrawBox(mesh.SetPaint(wood.Mix(Palette.Cocoa, .15f).WithGloss(.3f)), drawerSize);
            DrawerModel.DrawFoldedClothes(mesh, drawerSize, firstClothesColour);
        }
    }

    /// <summary>Pulls out the drawers of a chest of drawers. Each drawer slides out less far than the drawer below it.</summary>
    public static void SlideDrawers(Pose pose, float open)
    {
        for (int i = 0; i < drawerJoints.Length; i++) pose.Move(drawerJoints[i], z: -open * (1 - i * .28f));
    }
}
