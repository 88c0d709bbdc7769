using Mobbi;

namespace Toybox.Examples;

/// <summary>The land that all three places share: ground, hills and a hedge that come round after the way of three sub-scenes.</summary>
/// <param name="hasBeach">Sand in the middle, in place of grass.</param>
sealed class OutingScene(bool hasBeach = true) : ActivityScene
{
    const int Places = 3;

    protected override void Build()
    {
        var middle = this.MiddleOf(Places);
        this.Pave(RoundLand.HalfOf(Places), -2, 3, (x, _, _) => GroundAt(x), parent: middle);
        this.RaiseRoundHills(Places, middle);
        // A calm strip between two neighbours.
        for (int i = -1; i <= Places; i++)
        {
            float x = (i + .5f) * Grid.Neighbour;
            foreach (var (toy, at, size) in new (Toy, Vector3, float)[]
            {
                (Toy.Bush(), new(-2.2f, 0, 12.4f), 1.5f), (Toy.Bush(kind: 1), new(.4f, 0, 12.9f), 1.2f), (Toy.Bush(), new(2.5f, 0, 12.2f), 1.35f),
                (Toy.Fir(), new(-.8f, 0, 10.2f), 1), (Toy.Fir(), new(1.6f, 0, 10.9f), .8f), (Toy.Grass(), new(-.6f, 0, 3), 1),
                (Toy.Flower(), new(.3f, 0, 2.6f), 1), (Toy.Flower(Palette.Milk), new(1.2f, 0, 3.6f), .9f), (Toy.Stone(), new(-1.6f, 0, 5.4f), 1),
            })
                Add(toy, at with { X = x + at.X }, at.X * 70, size);
        }
    }

    // The beach lies in the middle.
    Colour GroundAt(int x)
    {
        float share = MathF.Abs(MathF.Sin(x * 12.9f % 19));
        if (!hasBeach) return Backdrops.Grass(share);
        return x is >= -3 and < 3 ? Backdrops.Sand(share) : x is -4 or 3 ? Backdrops.Sand(share).Mix(Backdrops.Grass(share), .5f) : Backdrops.Grass(share);
    }
}
