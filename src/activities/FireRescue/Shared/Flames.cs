namespace Mobbi.FireRescue;

/// <summary>What the brigade's fires look like: a flame with a face that grins, until it is put out.</summary>
static class Flames
{
    // As the flame is drawn.
    const float High = 2;

    static readonly Model grin = Model.Later(static b => Draw(b, isStartled: false)), gasp = Model.Later(static b => Draw(b, isStartled: true));

    /// <summary>Makes it a fire of a kind, on an object at the foot of the flames.</summary>
    /// <param name="high">In units of the toys.</param>
    /// <param name="reach">How far it lights what is near: see <see cref="Glow.Reach"/>.</param>
    public static T WithFire<T>(this SceneObject thing, float high, float reach = 0, Action<T>? set = null) where T : FR_Fire, new()
    {
        var look = thing.Child("Flames", scale: high / High);
        look.Transform.Sizing = Sizing.Toy;
        new Flame { Reach = reach }.Furnish(look);
        var face = look.Child("Face", new(0, .72f, -.68f)).With<ModelRenderer>(static face => face.Model = grin);
        // On the fire itself: some jets ask nobody but the very thing that they hit.
        float size = high * thing.Scene.ToySize;
        thing.With<CapsuleCollider>(body =>
        {
            body.Centre = new(0, size / 2, 0);
            body.Radius = .38f * size;
            body.Height = size;
        });
        return thing.With<T>(fire =>
        {
            fire.fireRenderer = look.GetBelow<ModelRenderer>()!;
            fire.flicker = look.The<Flicker>();
            fire.face = face;
            fire.grin = grin;
            fire.gasp = gasp;
            set?.Invoke(fire);
        });
    }

    static void Draw(MeshBuilder b, bool isStartled)
    {
        Colour ink = new(0x5A1E10);
        float eye = isStartled ? .17f : .14f;
        b.Both(.21f, x =>
        {
            b.In(Palette.Milk.Bright()).Ball(new(x, .16f, 0), new Vector3(eye, eye * 1.15f, .1f), 5);
            b.In(ink).Ball(new(x * .86f, isStartled ? .19f : .13f, -.08f), isStartled ? .06f : .085f, 4);
            // The brows make it a rascal, or a rascal who has been caught.
            float side = MathF.Sign(x);
            b.Tube(.035f, 6, new(x - side * .13f, isStartled ? .47f : .32f, -.06f), new(x + side * .13f, isStartled ? .4f : .42f, -.04f));
        });
        if (isStartled) b.In(ink).Ball(new(0, -.16f, -.04f), new Vector3(.09f, .11f, .06f), 4);
        else
        {
            var mouth = Outline.Curve(new(-.2f, -.06f), new(-.12f, -.2f), new(0, -.25f), new(.14f, -.2f), new(.24f, 0), new(.02f, -.07f));
            b.In(ink).Cutout(mouth, .08f, .02f);
            b.In(Palette.Milk).Box(.06f, -.09f, -.04f, new(.09f, .06f, .05f), .015f);
        }
    }
}
