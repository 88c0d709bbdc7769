namespace Mobbi.RecycleAndGo;

/// <summary>Eyes, mouth and tongue of the recycling machine. The bricks lie on the tongue.</summary>
static class MachineFace
{
    /// <summary>Height of the tongue, which holds the brick slots, in toy units.</summary>
    public const float TongueHeight = 3.5f;

    /// <summary>Z coordinate of the brick slots at the tip of the tongue, in toy units.</summary>
    public const float FrontZ = -2.75f;

    /// <summary>Distance between the centres of adjacent brick slots, in toy units.</summary>
    public const float SlotSpacing = 2.1f;

    /// <summary>Height of the recycling machine's eyes, in toy units.</summary>
    public const float EyesHeight = 6.2f;

    /// <summary>Horizontal distance from the centre of the recycling machine to each eye, in toy units.</summary>
    public const float EyeOffset = 1.75f;

    public static readonly Model Pupil = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Night.WithGloss(.8f)).AddSphere(default, new Vector3(.36f, .4f, .12f), detail: 6);
        mesh.SetPaint(Palette.Milk).AddSphere(new(-.12f, .15f, -.1f), new Vector3(.1f, .1f, .04f), detail: 4);
    });

    /// <summary>Adds the recycling machine's open mouth to the mesh, and its tongue with a plate for each brick slot.</summary>
    public static void DrawMouth(MeshBuilder mesh)
    {
        const float MouthHeight = TongueHeight + .85f;
        Paint lips = MachineModel.Purple.Mix(Palette.Milk, .3f).WithGloss(.5f);
        Paint tongue = Palette.Blossom.Mix(Palette.Poppy, .25f).WithGloss(.3f);
        Paint slotPlate = Palette.Milk.WithGloss(.3f);

        mesh.SetPaint(lips).AddBox(0, MouthHeight, -1.72f, new(7.3f, 2.5f, .5f), edgeRadius: .24f, steps: 4);
        mesh.SetPaint(MachineModel.Inside).AddBox(0, MouthHeight, -1.86f, new(6.7f, 1.95f, .4f), edgeRadius: .19f, steps: 4);
        mesh.SetPaint(tongue).AddStandingBox(0, TongueHeight - .42f, -2.3f, new(6.6f, .42f, 1.9f), edgeRadius: .2f, steps: 4);
        foreach (float x in stackalloc[] { -SlotSpacing, 0, SlotSpacing })
            mesh.SetPaint(slotPlate).AddStandingBox(x, TongueHeight - .06f, FrontZ + .15f, new(1.7f, .1f, 1.1f), edgeRadius: .05f);
    }

    public static void DrawEyes(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        mesh.ForBothSides(EyeOffset, x => mesh.AddSphere(new(x, EyesHeight, -1.7f), new Vector3(.78f, .8f, .34f), detail: 8));
    }
}
