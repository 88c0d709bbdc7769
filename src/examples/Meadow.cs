namespace Toybox.Examples;

/// <summary>A sunny meadow to put things on: ground, hills, trees at the back, and a camera before it all.</summary>
abstract class Meadow : Scene
{
    /// <summary>What stands in the middle of the meadow.</summary>
    protected abstract void Furnish();

    /// <summary>The colour of a tile, counted from the middle.</summary>
    protected virtual Colour Ground(int x, int z, float share) => Backdrops.Grass(share);

    /// <summary>How many tiles lie to each side, for those who look from farther away.</summary>
    protected virtual int Reach => 6;

    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 8, -24), "Camera");
        eye.IsMain = true;
        eye.Transform.LocalAngles = new(6, 0, 0);
        Add<Stage>();
        this.Pave(Reach, -2 - (Reach - 6) / 2, 3, Ground);
        Add<BoxCollider>(new(0, -1, 0), "Floor").Size = new(200, 2, 200);
        this.RaiseHills();
        this.HangSky(new(-9, 15, 44), false, new(13, 14.5f, 40), new(-17, 13, 42));

        var fence = Model.Of(b => b.Fence(Palette.Milk, lastPost: false));
        for (int i = -5; i < 5; i++) Stand("Fence", fence, new(i * Grid.Tile, 0, 12));
        Model pine = Model.Of(b => b.RingTree(Palette.Pine, Palette.Leaf.Mix(Palette.Lime, .2f)));
        Model egg = Model.Of(b => b.EggTree(Palette.Leaf, 3.4f)), bush = Model.Of(b => b.Bush(Palette.Leaf));
        foreach (var (model, x, z, size) in new[]
        {
            (pine, -13.5f, 10.4f, 1.15f), (pine, -11.4f, 11f, .85f),
            (egg, 12.4f, 10.6f, 1.1f), (egg, 14.3f, 10f, .8f), (pine, 16.5f, 10.8f, 1),
        })
            Stand("Tree", model, new(x, 0, z), scale: size);
        for (int i = 0; i < 13; i++) Stand("Bush", bush, new(-17 + i * 2.8f, 0, 13.5f + i % 2 * .4f), i * 80, 1 + i % 3 * .22f);
        Furnish();
    }

    protected SceneObject Stand(string name, Model model, Vector3 at, float yaw = 0, float scale = 1) =>
        Add(new Toy { Name = name, Model = model }, at, yaw, scale);
}
