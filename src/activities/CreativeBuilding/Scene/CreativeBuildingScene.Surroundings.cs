using Mobbi.CreativeBuilding.Models;

namespace Mobbi.CreativeBuilding;

sealed partial class CreativeBuildingScene
{
    /// <summary>From the middle of the picture to where loose bricks are held back.</summary>
    const float HalfView = 7.9f;

    /// <summary>Where sun and clouds hang.</summary>
    const float Far = 30;

    const int PageWidth = FreeBuildLevelTransition.transitionDistance;

    void Surroundings(Transform view)
    {
        float middle = PageWidth * (levels.Length - 1) / 2f, reach = middle + 60;
        Add("Ground", new(middle, -1, 0)).With<BoxCollider>(box => (box.Size, box.Friction) = (new(2 * reach, 2, 40), Slippery));
        // Nothing slides out of the picture.
        foreach (float side in new[] { -1f, 1f })
            view.Object.Child("Edge", new Vector3(side * (HalfView + 1), 4, LooseAt) - camera with { X = 0 }).With<BoxCollider>(box => (box.Size, box.Friction) = (new(2, 20, 2), 0));
        this.Pave((int)(reach / Grid.Tile), -2, 3, (x, _, share) => PageAt(middle + x * Grid.Tile).Ground(share), parent: Add("Land", new(middle, 0, 0)).Transform);
        foreach (var (ridge, z, colour) in new[]
        {
            (new Ridge(95, 4.2f, .8f, 6, .5f), 18, Palette.Leaf.Mix(Palette.Lime, .5f)), (new Ridge(95, 5.8f, 1.1f, 5, 3.1f), 25, Palette.Leaf),
            (new Ridge(130, 8.2f, 1.6f, 5, 1.4f), 37, Palette.Lagoon),
        })
            this.Paint("Hills", Model.Of(b => { b.Paint = colour.Shine(.15f); b.Hills(ridge, middle - reach - 20, middle + reach + 20); }), new(0, 0, z));
        for (int i = 0; i < levels.Length; i++) Furnish(levels[i], i * PageWidth, view);
    }

    Level PageAt(float x) => levels[Math.Clamp((x / PageWidth).Rounded(), 0, levels.Length - 1)];

    void Furnish(Level level, float x, Transform view)
    {
        var stage = Add<Stage>(new(x, 0, 0), "Light");
        (stage.Mood, stage.Shaded) = (level.Mood, new(new(-13, -1, -6), new(13, 12, 17)));
        var page = Add("Page of the " + level.Model.Name, new(x, 0, 0));
        var popUp = page.With<PopUp>(popUp => popUp.view = view);
        foreach (var (toy, aside, z, yaw, size, sound) in level.Scenery) Put(toy, new(aside, 0, z), yaw, size, sound);
        foreach (var (toy, aside, high, size, sound) in level.Heaven) Put(toy, new(aside, high, Far), 0, size, sound);
        popUp.things.AddRange(stumps.Where(stump => MathF.Abs(stump.Position.X - x) < PageWidth / 2f));

        void Put(Toy toy, Vector3 at, float yaw, float size, string sound)
        {
            var hinge = page.Child("Hinge", at);
            Add(toy, default, yaw, size, hinge.Transform).With<Answer>(answer => answer.sound = sound);
            popUp.things.Add(hinge.Transform);
        }
    }
}
