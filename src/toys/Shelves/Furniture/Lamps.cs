namespace Toybox.Toys;

// Factory methods for lamps and a fireplace.
public partial record Toy
{
    public static Toy TableLamp(Colour? foot = null) => GetOrBuild(foot,
        () => CreateStaticToy("Table lamp", mesh => mesh.AddTableLamp(foot ?? Palette.Poppy)).WithLamp(new(0, 1.5f, -.9f), radius: 2.6f));

    public static Toy FloorLamp(Colour? foot = null, Colour? shade = null) =>
        GetOrBuild((foot, shade), () =>
            CreateStaticToy("Floor lamp", mesh => LampModels.DrawFloorLamp(mesh, foot ?? Palette.Ocean, shade ?? Palette.Honey))
                .WithLamp(new(0, 3.5f, -1), radius: 2.8f));

    /// <summary>Returns a ceiling lamp, hanging down from its origin.</summary>
    public static Toy CeilingLamp(Colour? shade = null) =>
        GetOrBuild(shade, () => CreateStaticToy("Ceiling lamp", mesh => LampModels.DrawCeilingLamp(mesh, shade ?? Palette.Poppy))
            .WithLamp(new(0, -1.9f, -1), radius: 2.8f));

    /// <summary>Returns a fireplace with a flickering fire.</summary>
    public static Toy Fireplace(Colour? stone = null, Colour? shelf = null) =>
        GetOrBuild((stone, shelf), () =>
        {
            var toy = new Toy
            {
                Name = "Fireplace",
                RiggedModel = FireplaceModel.Create(stone ?? Palette.Milk.Mix(Palette.Straw, .4f), shelf ?? wood),
                IdleClip = FlameModel.Flickering,
                Sockets = [CreateHoldSocket("Top", height: 3.24f, z: -.1f, joint: Joint.Body)],
            };
            return toy.WithLamp(new(0, 1.2f, -1), radius: 2.2f);
        });
}
