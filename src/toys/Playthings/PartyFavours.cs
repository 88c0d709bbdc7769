using static Toybox.Curves;

namespace Toybox.Toys.Playthings;

/// <summary>Models of party hats, party blowers and party poppers.</summary>
static class PartyFavours
{
    public static void DrawHat(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        const float BrimRadius = .42f;
        const float PomponRadius = .09f;
        mesh.SetPaint(colour.WithGloss(.4f))
            .AddRevolved(segments: 26, edgeRadius: .03f, new(0, 0), new(BrimRadius, 0), new(.03f, 1), new(0, 1));
        mesh.Paint = secondColour;
        DrawDots(y: .2f, count: 6, startAngle: 90);
        DrawDots(y: .46f, count: 4, startAngle: 120);
        DrawDots(y: .7f, count: 3, startAngle: 100);
        DrawPompon();
        foreach (var position in Drawing.PointsOnCircle(14, BrimRadius, y: .03f)) mesh.AddSphere(position, radius: .06f, detail: 2);

        void DrawDots(float y, int count, float startAngle)
        {
            float radius = BrimRadius - y * .39f;
            foreach (var direction in Angle.Directions(count, startAngle))
            {
                Vector3 outward = new(direction.X, .4f, direction.Y);
                mesh.AddDot((outward * radius) with { Y = y }, outward, radius: .055f, detail: 2);
            }
        }

        void DrawPompon()
        {
            Vector3 centre = new(0, 1.03f, 0);
            var tufts = Sdf.PointsOnSphere(9).Select(direction => new Vector4(centre + direction * PomponRadius, .05f));
            mesh.AddMetaballs([new(centre, PomponRadius), .. tufts], blendDistance: .02f, detail: 5);
        }
    }

    /// <summary>Creates a party blower that rolls out while "IsWorking" is true.</summary>
    public static Toy CreateBlower(Colour colour, Colour secondColour) => new Blower(colour, secondColour).Create();

    sealed class Blower(Colour colour, Colour secondColour)
    {
        const Joint UnrolledPaper = Joint.Stick;
        const Joint PaperCoil = Joint.Tail;
        const float Height = .52f;

        public Toy Create()
        {
            var model = Bodywork.CreateStandingRig();
            model.AddPart(Joint.Body, Model.Create(DrawMouthpiece));
            model.AddBone(UnrolledPaper, Joint.Body, new(.05f, Height, 0), scale: new(.1f, 1, 1));
            model.AddPart(UnrolledPaper, Model.Create(DrawUnrolledPaper));
            model.AddBone(PaperCoil, Joint.Body, new(-.06f, Height, 0));
            model.AddPart(PaperCoil, Model.Create(DrawCoil));
            return new()
            {
                Name = "Party blower",
                RiggedModel = model,
                Controller = WorkControllers.CreateWorking(Clip.Loop("Party blower", seconds: 1.2f, RollOut)),
            };
        }

        static void RollOut(Pose pose, float t)
        {
            float extension = InterpolateKeys(t, (0, 0), (.18f, 1.05f), (.3f, 1), (.7f, 1), (1, 0));
            float coilSize = 1 - .6f * extension;
            pose.Scale(UnrolledPaper, 1 + 9 * extension, 1, 1);
            pose.Move(PaperCoil, x: -extension);
            pose.Scale(PaperCoil, coilSize, coilSize, 1);
            pose.Rotate(PaperCoil, z: 330 * extension);
        }

        void DrawMouthpiece(MeshBuilder mesh)
        {
            using var _ = mesh.PushTransform(new Vector3(.45f, Height, 0), roll: 90);
            mesh.SetPaint(colour).AddRevolved(segments: 16, edgeRadius: .03f, new(0, 0), new(.06f, 0), new(.12f, .4f), new(0, .4f));
            mesh.SetPaint(secondColour).AddCylinder(new(0, -.1f, 0), radius: .05f, height: .12f, edgeRadius: .02f, segments: 12);
        }

        void DrawUnrolledPaper(MeshBuilder mesh)
        {
            for (int i = 0; i < 8; i++)
                mesh.SetPaint(GetStripePaint(i)).AddBox(-.07f - i * .14f, 0, 0, new(.145f, .13f, .22f), edgeRadius: .03f, steps: 1);
        }

        // Draws the rolled-up end of the paper tube as a spiral.
        void DrawCoil(MeshBuilder mesh)
        {
            const int StripeCount = 5, PointsPerStripe = 5;
            using var _ = mesh.PushScale(z: 3.6f);
            for (int stripe = 0; stripe < StripeCount; stripe++)
            {
                var spiral = Enumerable.Range(stripe * PointsPerStripe, PointsPerStripe + 1).Select(GetSpiralPoint);
                mesh.SetPaint(GetStripePaint(stripe)).AddTube(radius: .032f, segments: 6, [.. spiral]);
            }

            static Vector3 GetSpiralPoint(int i)
            {
                const float StartAngle = 90, DegreesPerPoint = 44;
                Vector3 centre = new(0, -.24f, 0);
                float radius = .27f - i * .0095f;
                return centre + new Vector3(Angle.Direction(StartAngle + i * DegreesPerPoint) * radius, 0);
            }
        }

        Paint GetStripePaint(int index) => (index % 2 == 0 ? secondColour : colour).WithGloss(.3f);
    }

    /// <summary>Creates a party popper that shoots out paper while "IsWorking" is true.</summary>
    public static Toy CreatePopper(Colour colour)
    {
        const Joint Confetti = Joint.Scoop;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawPopper(mesh, colour)));
        model.AddBone(Confetti, Joint.Body, new(0, .6f, 0), scale: new(HiddenParts.Scale));
        model.AddPart(Confetti, Model.Create(DrawConfetti));
        return new()
        {
            Name = "Party popper",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(Clip.Loop("Party popper", seconds: 1.6f, Pop)),
        };

        static void Pop(Pose pose, float t)
        {
            float burst = InterpolateKeys(t, (.2f, 0), (.36f, 1), (1.3f, 1.25f), (1.5f, 0));
            pose.ScaleHiddenPart(Confetti, burst, burst * (1 - .25f * t));
            pose.Squash(Joint.Body, .16f * InterpolateKeys(t, (0, 0), (.2f, 1), (.28f, -.6f), (.45f, 0)));
        }
    }

    static void DrawPopper(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour)
            .AddRevolved(segments: 24, edgeRadius: .04f, new(0, .12f), new(.16f, .12f), new(.3f, .75f), new(.25f, .75f), new(0, .55f));
        mesh.SetPaint(Palette.Honey)
            .AddRevolved(new(0, .66f, 0), segments: 24, edgeRadius: .02f, new(.22f, 0), new(.31f, 0), new(.315f, .1f), new(.24f, .1f));
        mesh.SetPaint(Palette.Milk).AddTube(radius: .018f, segments: 5, new(0, .14f, 0), new(.04f, .05f, 0), new(.1f, .02f, -.05f));
        mesh.AddExtruded(new(0, .4f, -.235f), Symbols.CreateStar(mesh, radius: .13f), thickness: .04f, edgeRadius: .015f);
    }

    static void DrawConfetti(MeshBuilder mesh)
    {
        var colours = PartyDecorations.Colours;
        foreach (var (i, direction) in Sdf.PointsOnSphere(30, minHeight: .25f).Index())
        {
            using var _ = mesh.PushTransform(direction * (.6f + i % 4 * .24f), yaw: i * 50, pitch: i * 70);
            mesh.Paint = colours[i % colours.Length].WithGloss(.4f);
            bool isRound = i % 3 == 0;
            if (isRound) mesh.AddSphere(default, new Vector3(.06f, .015f, .06f), detail: 2);
            else mesh.AddBox(new(.12f, .018f, .08f), edgeRadius: .006f, steps: 1);
        }
    }
}
