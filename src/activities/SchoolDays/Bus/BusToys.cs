namespace Mobbi.SchoolDays;

/// <summary>Models of objects on the way to school.</summary>
static class BusToys
{
    /// <summary>Model of a bus stop: a post with a round sign.</summary>
    public static readonly Toy BusStop = new()
    {
        Name = "Bus stop",
        CollisionShapes = [CollisionShape.Box(new(1.6f, 5, .6f), new(0, 2.5f, 0))],
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .25f).WithGloss(.4f))
                .AddRevolved(20, .08f, new(0, 0), new(.55f, 0), new(.5f, .22f), new(0, .26f));
            mesh.AddTube(.12f, 12, new(0, .2f, 0), new(0, 4.2f, 0));
            using (mesh.PushTransform(0, 4.3f, -.1f))
            {
                mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddUprightDisc(1.02f, .16f);
                using (mesh.PushTransform(0, 0, -.1f)) mesh.SetPaint(Palette.Leaf.WithGloss(.4f)).AddUprightDisc(.86f, .12f);
                mesh.SetPaint(Palette.Honey).AddBox(0, .04f, -.26f, new(1.02f, .58f, .14f), .12f);
                mesh.SetPaint(Palette.Night);
                foreach (float x in stackalloc[] { -.28f, .04f, .34f }) mesh.AddBox(x, .14f, -.33f, new(.22f, .2f, .06f), .04f);
                mesh.ForBothSides(.28f, x => mesh.AddSphere(new(x, -.26f, -.28f), new Vector3(.12f, .12f, .08f)));
            }
        }),
    };

    /// <summary>Returns the model of a zebra crossing. The depth is the width of the road.</summary>
    public static Toy CreateZebraCrossing(float depth) => new()
    {
        Name = "Zebra crossing",
        CollisionShapes = [],
        Model = Model.Create(mesh =>
        {
            const float Stripe = .62f;
            int count = (int)(depth / Stripe / 2);
            mesh.SetPaint(Palette.Milk.WithGloss(.2f));
            for (int i = 0; i < count; i++)
                mesh.AddBox(0, .02f, (i + .5f) * depth / count - depth / 2, new(3.4f, .05f, Stripe), .02f, steps: 1);
        }),
    };
}
