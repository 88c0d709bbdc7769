using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the snowman model.</summary>
static class Snowman
{
    const float BrimHeight = .12f;

    internal static readonly SnowmanBody Plan = new()
    {
        BottomRadius = .78f,
        TopRadius = .56f,
        Height = 1.06f,
        BodyColour = new(0xEEF2F6),
        Head = new()
        {
            Size = .58f,
            SkullSize = new(1, .96f, .96f),
            SnoutSize = default,
            SnoutDrop = .2f,
            CheekColour = new(0xF0B0B0),
            Nose = Nose.None,
            SmileWidth = 1.6f,
            EyeSize = .16f,
        },
        Extras = [new(Joint.Head, DrawNoseAndHat), new(Joint.Body, DrawScarfAndButtons)],
    };

    static void DrawNoseAndHat(MeshBuilder mesh)
    {
        DrawCarrotNose(mesh);
        using var _ = mesh.PushTransform(new Vector3(.06f, .7f, -.06f), roll: -8);
        DrawTopHat(mesh);
        DrawHatBand(mesh);
    }

    static void DrawCarrotNose(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Carrot.WithGloss(.4f);
        mesh.AddTaperedTube(startRadius: .16f, endRadius: .04f, segments: 8, new(0, -.04f, .86f), new(0, -.1f, 1.62f));
    }

    static void DrawTopHat(MeshBuilder mesh)
    {
        Vector2[] brim = [new(0, 0), new(.98f, 0), new(1, .1f)];
        Vector2[] crown = [new(.64f, BrimHeight), new(.66f, .82f), new(0, .84f)];
        mesh.Paint = Ink.WithGloss(.5f);
        mesh.AddRevolved(segments: 24, edgeRadius: .05f, [.. brim, .. crown]);
    }

    static void DrawHatBand(MeshBuilder mesh)
    {
        const float InnerRadius = .6f, OuterRadius = .69f, Top = .32f;
        mesh.Paint = Palette.Poppy.WithGloss(.4f);
        mesh.AddRevolved(segments: 24, edgeRadius: .03f,
            new(InnerRadius, BrimHeight), new(OuterRadius, BrimHeight), new(OuterRadius, Top), new(InnerRadius, Top));
    }

    static void DrawScarfAndButtons(MeshBuilder mesh)
    {
        DrawScarf(mesh);
        DrawButtons(mesh);
    }

    static void DrawScarf(MeshBuilder mesh)
    {
        const float NeckY = 1.5f;
        var aroundNeck = Angle.DirectionsBetween(0, 360, mesh.GetStepCount(18, min: 9))
            .Select(direction => new Vector3(direction.X * .42f, NeckY, direction.Y * .4f + .03f));
        Vector3[] hangingEnd = [new(.2f, NeckY - .04f, .4f), new(.26f, 1.14f, .58f), new(.28f, .92f, .64f)];
        mesh.Paint = Palette.Poppy.WithGloss(.2f);
        mesh.AddTube(radius: .13f, segments: 8, [.. aroundNeck]);
        mesh.AddTube(radius: .12f, segments: 8, hangingEnd);
    }

    static void DrawButtons(MeshBuilder mesh)
    {
        mesh.Paint = Ink.WithGloss(.5f);
        DrawButton(y: 1.2f, z: .55f);
        DrawButton(y: .92f, z: .63f);

        void DrawButton(float y, float z) => mesh.AddSphere(new(0, y, z), radius: .07f, detail: 2);
    }
}
