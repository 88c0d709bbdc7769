/*
 * Builds what the four places share: ground, hills, hedges and sky. HangSky makes the sun and the
 * clouds first, hands them to one GlobalSky and then lets it follow finished scene changes. The
 * sky's settings have one entry for each place, in the order morning, noon, evening, night, so
 * another number of places means changing them together with Places.
 */
using Mobbi;

namespace Toybox.Examples;

/// <summary>The land, and the one sky over all four places.</summary>
sealed class DayScene : ActivityScene
{
    const int Places = 4;

    // Behind the last hills.
    static readonly Vector3 skyPlace = new(0, 8, 47);

    /// <summary>
    /// The hedges stand at half steps, from -.5 to 4.5 neighbours, so the land beyond the outer
    /// places has some too. Their turn is taken from at.X before the shift, which makes all hedges
    /// alike.
    /// </summary>
    protected override void Build()
    {
        var middle = this.MiddleOf(Places);
        this.Pave(RoundLand.HalfOf(Places), -2, 3, static (_, _, share) => Backdrops.Grass(share), parent: middle);
        this.RaiseRoundHills(Places, middle);
        // A hedge with firs between two neighbours.
        for (int i = -1; i <= Places; i++)
            foreach (var (toy, at, size) in new (Toy, Vector3, float)[]
            {
                (Toy.Bush(), new(-2.2f, 0, 12.4f), 1.5f), (Toy.Bush(kind: 1), new(.4f, 0, 12.9f), 1.2f),
                (Toy.Bush(), new(2.5f, 0, 12.2f), 1.35f),
                (Toy.Fir(), new(-.8f, 0, 10.2f), 1.1f), (Toy.Fir(), new(1.8f, 0, 10.9f), .8f), (Toy.Flower(), new(.3f, 0, 4.6f), 1),
            })
                Add(toy, at with { X = at.X + (i + .5f) * Grid.Neighbour }, at.X * 70, size);
        HangSky();
    }

    void HangSky()
    {
        var place = Add("Sky", skyPlace);
        var sun = Add(SkyLife.Sun, scale: 1.5f, parent: place.Transform);
        SceneObject one = Add(SkyLife.RainCloud, scale: 2, parent: place.Transform, name: "Rain cloud 1"),
            other = Add(SkyLife.RainCloud, scale: 1.7f, parent: place.Transform, name: "Rain cloud 2");
        var sky = place.With<GlobalSky>(sky =>
        {
            sky.cameraRef = Transitions.cameraWraperTransform;
            (sky.backgroundSky, sky.coverSky) = (Sheet("Background", 7, -2), Sheet("Cover", -9, 2));
            // The toggles and new positions below follow the order of skyElements: sun, first
            // cloud, second cloud. All three are off at night, when NightScene brings its own moon
            // and stars.
            sky.skySceneBackgrounds = [DayMoods.Paint(DayMoods.Morning, new(.52f, .5f)), DayMoods.Paint(DayMoods.Noon),
                DayMoods.Paint(DayMoods.Evening, new(.64f, .52f), new(0xFF9E72)), DayMoods.Paint(DayMoods.Night, stars: 170)];
            (sky.skyElements, sky.defaultPositions) = ([sun, one, other], [new(16, 8.5f, 0), new(-14, 6.5f, 0), new(2, 8.5f, 1)]);
            (sky.skyElementsToggle_Scene0, sky.skyElementsToggle_Scene1) = ([true, true, false], [true, false, true]);
            (sky.skyElementsToggle_Scene2, sky.skyElementsToggle_Scene3) = ([true, true, true], [false, false, false]);
            // It rises on the left and sets on the right.
            sky.skyElementsOffset = [At(new(1.5f, 3, 0), new(13, 8, 0)), new(), At(new(17, 2.4f, 0), new(-15, 7.5f, 0)), new()];
        });
        // Comes last, so that SkySetUp finds the lists filled.
        Transitions.SceneChangeCompleted += sky.SkySetUp;

        // A sheet for the sky pictures. The background lies 7 behind the sky's place and the cover
        // 9 before it, sorted as -2 and 2, with the sun and the clouds in between.
        SpriteRenderer Sheet(string name, float depth, int order)
        {
            var sheet = place.Child(name, new(0, 4, depth)).With<SpriteRenderer>();
            (sheet.Size, sheet.SortingOrder) = (new(130, 65), order);
            return sheet;
        }

        static GlobalSky.SkyElementsOffset At(Vector3 sun, Vector3 cloud) =>
            new() { reposition = true, newPosition = [sun, cloud, default] };
    }
}
