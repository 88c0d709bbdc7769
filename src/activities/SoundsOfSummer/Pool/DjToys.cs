namespace Mobbi.SoundsOfSummer;

/// <summary>3D models for the DJ booth at the pool party. Sizes are in world units.</summary>
static class DjToys
{
    /// <summary>Height of the DJ's desk, in units.</summary>
    public const float DeskHeight = 1.05f;

    /// <summary>Distance of each turntable's record from the centre of the DJ's desk, in units.</summary>
    public const float RecordOffset = .72f;

    static readonly Colour desk = new(0x5B3FA8);

    /// <summary>3D model of the DJ's desk, with two turntables and a speaker on each side.</summary>
    public static readonly Model Desk = Model.Create(static mesh =>
    {
        DrawTable();
        DrawEqualiser();
        DrawTurntables();
        mesh.ForBothSides(2.02f, DrawSpeaker);

        void DrawTable()
        {
            mesh.Paint = desk.WithGloss(.5f);
            mesh.AddStandingBox(0, 0, 0, new(2.9f, DeskHeight - .12f, 1.1f), edgeRadius: .16f);
            mesh.Paint = PoolToys.Trim.WithGloss(.5f);
            mesh.AddStandingBox(0, DeskHeight - .16f, 0, new(3.05f, .16f, 1.22f), edgeRadius: .07f);
        }

        // The equaliser consists of glowing bars on the front of the desk.
        void DrawEqualiser()
        {
            mesh.Paint = Palette.Honey.WithGlow(.9f);
            for (int i = 0; i < 9; i++)
            {
                float height = .18f + .22f * MathF.Abs(MathF.Sin(i * 1.9f));
                mesh.AddStandingBox((i - 4) * .27f, .2f, -.57f, new(.17f, height, .08f), edgeRadius: .03f);
            }
        }

        void DrawTurntables()
        {
            mesh.Paint = Palette.Night.WithGloss(.4f);
            mesh.ForBothSides(RecordOffset, x => mesh.AddRevolved(new(x, DeskHeight - .02f, -.02f), segments: 32, edgeRadius: .02f,
                new(0, 0), new(.53f, 0), new(.53f, .05f), new(0, .05f)));
            // Controls between the turntables.
            mesh.Paint = Palette.Milk.WithGloss(.5f);
            foreach (float z in stackalloc[] { -.28f, .05f }) mesh.AddBox(0, DeskHeight + .03f, z, new(.2f, .07f, .12f), edgeRadius: .03f);
        }

        void DrawSpeaker(float x)
        {
            mesh.Paint = Palette.Plum.Mix(Palette.Night, .35f).WithGloss(.3f);
            mesh.AddStandingBox(x, 0, .05f, new(.86f, 1.75f, .8f), edgeRadius: .12f);
            using (mesh.PushTransform(x, .55f, -.36f)) DrawSpeakerCone(radius: .31f);
            using (mesh.PushTransform(x, 1.25f, -.36f)) DrawSpeakerCone(radius: .22f);
        }

        void DrawSpeakerCone(float radius)
        {
            mesh.Paint = PoolToys.Trim.WithGloss(.4f);
            mesh.AddUprightDisc(radius, thickness: .1f);
            mesh.Paint = Palette.Night;
            using (mesh.PushTransform(0, 0, -.06f)) mesh.AddUprightDisc(radius * .72f, thickness: .08f);
            mesh.Paint = Palette.Milk;
            mesh.AddSphere(new(0, 0, -.1f), radius * .25f, detail: 5);
        }
    });

    /// <summary>3D model of the striped canopy over the DJ, on two posts. Hanging objects are placed behind its front edge.</summary>
    public static readonly Model Canopy = Model.Create(static mesh =>
    {
        const int StripeCount = 9;
        const float StripeWidth = .62f;
        const float Height = 5.08f;
        const float FrontZ = -1.1f;
        mesh.Paint = Palette.Milk.WithGloss(.4f);
        mesh.ForBothSides(StripeCount * StripeWidth / 2 - .2f, DrawPost);
        for (int i = 0; i < StripeCount; i++)
        {
            float x = (i - StripeCount / 2) * StripeWidth;
            mesh.Paint = (i % 2 == 0 ? PoolToys.Trim : Palette.Milk).WithGloss(.2f);
            DrawStripe(x);
            DrawScallop(x);
        }

        void DrawPost(float x) => mesh.AddTube(radius: .09f, segments: 10, new(x, 0, .9f), new(x, Height + .3f, .9f));

        void DrawStripe(float x)
        {
            const float Length = 2.4f;
            using var _ = mesh.PushTransform(new Vector3(x, Height, FrontZ), pitch: -24);
            mesh.AddBox(0, Length / 2, 0, new(StripeWidth, Length, .1f), edgeRadius: .03f);
        }

        // Draws one scallop of the canopy's front edge.
        void DrawScallop(float x) =>
            mesh.AddSphere(new(x, Height + .02f, FrontZ), new Vector3(StripeWidth / 2, .26f, .07f), detail: 8);
    });

    /// <summary>3D model of a vinyl record for the DJ's turntables.</summary>
    public static readonly Model Record = Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Night.Mix(Palette.Plum, .2f).WithGloss(1);
        DrawDisc(y: 0, radius: .47f, thickness: .035f, segments: 36);
        mesh.Paint = Palette.Poppy;
        DrawDisc(y: .03f, radius: .18f, thickness: .02f, segments: 24);
        DrawLabelMark();

        void DrawDisc(float y, float radius, float thickness, int segments) => mesh.AddRevolved(new(0, y, 0), segments, edgeRadius: .01f,
            new(0, 0), new(radius, 0), new(radius, thickness), new(0, thickness));

        // Draws a mark on the record's label, which makes the rotation visible.
        void DrawLabelMark()
        {
            mesh.Paint = Palette.Honey;
            mesh.AddBox(.1f, .055f, 0, new(.13f, .02f, .05f), edgeRadius: .008f, steps: 1);
        }
    });
}
