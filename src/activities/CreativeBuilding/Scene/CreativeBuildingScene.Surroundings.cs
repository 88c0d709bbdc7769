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
            view.Object.Child("Edge", new Vector3(side * (HalfView + 1), 4, LooseAt) - camera with { X = 0 })
                .With<BoxCollider>(box => (box.Size, box.Friction) = (new(2, 20, 2), 0));
        this.Pave((int)(reach / Grid.Tile), -2, 3, (x, _, share) => PageAt(middle + x * Grid.Tile).Ground(share),
            parent: Add("Land", new(middle, 0, 0)).Transform);
        foreach (var (ridge, z, colour) in new[]
        {
            (new Ridge(95, 4.2f, .8f, 6, .5f), 18, Palette.Leaf.Mix(Palette.Lime, .5f)),
            (new Ridge(95, 5.8f, 1.1f, 5, 3.1f), 25, Palette.Leaf),
            (new Ridge(130, 8.2f, 1.6f, 5, 1.4f), 37, Palette.Lagoon),
        })
            this.Paint("Hills", Model.Of(b => { b.Paint = colour.Shine(.15f); b.Hills(ridge, middle - reach - 20, middle + reach + 20); }),
                new(0, 0, z));
        for (int i = 0; i < levels.Length; i++) OpenPage(levels[i], i * PageWidth, view);
        // There is time while the child plays.
        Task.Run(() => Array.ForEach(levels, static level => level.Prepare()));
    }

    Level PageAt(float x) => levels[Math.Clamp((x / PageWidth).Rounded(), 0, levels.Length - 1)];

    // What stands on a page is there when it is opened for the first time.
    void OpenPage(Level level, float x, Transform view)
    {
        var stage = Add<Stage>(new(x, 0, 0), "Light");
        (stage.Mood, stage.Shaded) = (level.Mood, new(new(-13, -1, -6), new(13, 12, 17)));
        var page = Add("Page of the " + level.Model.Name, new(x, 0, 0));
        page.With<PopUp>(popUp => (popUp.view, popUp.furnish) = (view, () => Furnish(level, page)));
    }

    List<Transform> Furnish(Level level, SceneObject page)
    {
        var things = new List<Transform>();
        foreach (var (toy, aside, z, yaw, size, sound) in level.Scenery()) Put(toy, new(aside, 0, z), yaw, size, sound);
        foreach (var (toy, aside, high, size, sound) in level.Heaven()) Put(toy, new(aside, high, Far), 0, size, sound);
        var one = Put(Toy.Stump(), new(-5.25f, 0, PeopleAt), 0, 1, "wood_knock");
        var other = Put(Toy.Stump(), new(5.25f, 0, PeopleAt), 0, 1, "wood_knock");
        Settle(level, one, other);
        return things;

        Transform Put(Toy toy, Vector3 at, float yaw, float size, string sound)
        {
            var hinge = page.Child("Hinge", at).Transform;
            var thing = Add(toy, default, yaw, size, hinge);
            thing.Answers(sound);
            LetThrough(thing);
            things.Add(hinge);
            return hinge;
        }
    }

    // Fingers find it, bricks do not.
    static void LetThrough(SceneObject thing)
    {
        foreach (var collider in thing.GetAllBelow<Collider>(inactive: true)) collider.IsTrigger = true;
    }
}
