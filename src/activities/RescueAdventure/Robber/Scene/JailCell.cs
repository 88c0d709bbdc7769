namespace Mobbi.RescueAdventure;

/// <summary>Bars of the jail cell in the police station, with a barred door.</summary>
static class JailCell
{
    /// <summary>Width of the cell door, in toy units.</summary>
    const float DoorWidth = 3.85f;

    static readonly WallOpening opening = PoliceStationModel.Cell;
    static readonly float barsWidth = opening.Width - DoorWidth;

    static float Height => opening.Height;

    /// <summary>3D model of the fixed bars beside the cell door.</summary>
    static readonly Model barsModel = Model.Create(static mesh => DrawGrating(mesh, barsWidth));

    /// <summary>3D model of the cell door. Its origin is at the hinge, in the lower right corner.</summary>
    static readonly Model doorModel = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(-DoorWidth, 0, 0);
        DrawGrating(mesh, DoorWidth);
        DrawLock(mesh);
    });

    /// <summary>Adds the bars and the door of the cell, and a snap peg for a prisoner inside.</summary>
    public static Jail AddJail(this SubScene scene, SceneObject house)
    {
        var cell = house.AddChild("Jail");
        var bars = cell.AddChild("Bars", new(opening.Left, 0, .1f)).WithModel(barsModel);
        bars.WithBoxCollider(new(barsWidth, Height, .3f), new(barsWidth / 2, Height / 2, 0));
        var door = cell.AddChild("Door", new(opening.Right, 0, .1f)).WithModel(doorModel);
        door.WithBoxCollider(new(DoorWidth, Height, .3f), new(-DoorWidth / 2, Height / 2, 0));
        // The back wall, which receives taps and dropped characters while the door is open.
        cell.AddTouchArea(new(opening.Width, Height, .1f), new(opening.X, Height / 2, PoliceStationModel.Depth - .3f));
        var jail = cell.Add<Jail>(jail =>
        {
            jail.doorTransform = door.Transform;
            // Sounds of the cell itself, which has no model, would count as the response of any object that is tapped meanwhile.
            jail.aSource = door.Add<SoundSource>();
            jail.rattleClip = scene.FindSound("rattle");
            jail.openClip = scene.FindSound("gate_creak");
            jail.closeClip = scene.FindSound("gate_close");
        });
        jail.jailPeg = scene.AddSnapPeg<JailSnapPeg>("Jail cell peg", new(opening.X * scene.ToyScale, 0, .6f), isSeat: false);
        jail.jailPeg.jail = jail;
        return jail;
    }

    /// <summary>Adds a grid of three horizontal bars and evenly spaced vertical bars to the mesh.</summary>
    static void DrawGrating(MeshBuilder mesh, float width)
    {
        const float Spacing = .62f;
        const float Margin = .14f;
        mesh.SetPaint(PoliceStationModel.Steel.WithGloss(.7f));
        foreach (float y in stackalloc[] { .18f, Height * .62f, Height - .18f })
            mesh.AddBox(width / 2, y, 0, new(width - .08f, .24f, .26f), edgeRadius: .07f);
        int count = (int)MathF.Round(width / Spacing);
        for (int i = 0; i <= count; i++)
        {
            float x = Margin + (width - 2 * Margin) * i / count;
            mesh.AddTube(radius: .1f, segments: 9, new(x, .1f, 0), new(x, Height - .1f, 0));
        }
    }

    /// <summary>Adds the lock of the cell door, with its keyhole, to the mesh.</summary>
    static void DrawLock(MeshBuilder mesh)
    {
        const float X = .28f;
        mesh.SetPaint(Palette.Honey.WithGloss(.8f)).AddBox(X, 2.3f, -.06f, new(.62f, .95f, .42f), edgeRadius: .12f);
        mesh.SetPaint(Palette.Night);
        mesh.AddSphere(new(X, 2.42f, -.28f), new Vector3(.11f, .11f, .05f), detail: 4);
        mesh.AddBox(X, 2.2f, -.28f, new(.09f, .3f, .06f), edgeRadius: .03f);
    }
}
