using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Places at -4, -2, 0, 2 and 4; every model wants to stand in the middle.</summary>
public sealed class SeveralBlueprintsTests
{
    const int Middle = 2;

    readonly ModelYard yard = new();
    readonly MultipleBuildBlueprints level;

    public SeveralBlueprintsTests()
    {
        Transform[] places = [.. Enumerable.Range(0, 5).Select(i =>
        {
            var target = new SceneObject($"Place {i}").Transform;
            target.Position = new(2 * i - 4, -2, 0);
            return target;
        })];
        BuildBlueprint Tower(string name, int width) => Placed(ModelYard.AddModel<BuildBlueprint>(name,
            [.. Enumerable.Range(0, width).Select(i => ($"{name} {i}", i - (width - 1) / 2f, 0f, Palette.Sky))]));
        BuildBlueprint Placed(BuildBlueprint model)
        {
            model.spawnPositions = places;
            model.SpawnPosition = Middle;
            return model;
        }
        yard.Model.Object.DestroyNow();
        var models = new[] { Tower("First", 1), Tower("Narrow", 1), Tower("Wide", 3) };
        level = new SceneObject("Level").Add<MultipleBuildBlueprints>(level =>
            (level.multipleBuildBlueprints, level.spawnPositions, level.SpawnPosition) = (models, places, Middle));
        yard.Active = level;
        yard.Run(Time.FrameSeconds);
    }

    BuildBlueprint this[int model] => level.multipleBuildBlueprints[model];

    IEnumerable<bool> Shown => level.multipleBuildBlueprints.Select(model => model.Object.IsActive);

    // As if the child had built it right there.
    void Finish(int model)
    {
        foreach (var brick in this[model].buildComponenets) brick.Object.GetAll<BoxCollider>().ForEach(box => box.IsTrigger = true);
        this[model].FullyExploded = true;
        yard.Run(1);
        foreach (var brick in this[model].buildComponenets) this[model].AddBrickToList(brick);
    }

    [Fact]
    public void The_next_model_stands_where_no_other_does_and_flies_apart()
    {
        Assert.Equal([false, false, false], Shown);
        level.Initialize(yard);
        Assert.Equal([true, false, false], Shown);
        yard.events.Clear();
        Finish(0);
        yard.Run(.2f);
        Assert.Equal([true, true, false], Shown);
        Assert.Equal("complete, next model", yard.TakeEvents());
        // The next place but one.
        Assert.Equal(3, this[1].SpawnPosition);
        Assert.Equal(new(2, -2, 0), this[1].Transform.Position);
        // There is time to look at it.
        yard.Run(1.2f);
        Assert.All(this[1].buildComponenets, static brick => Assert.NotNull(brick.Transform.Parent));
        yard.Run(3);
        Assert.True(this[1].FullyExploded);
        level.ResetMultipleBuild();
        Assert.Equal([false, false, false], Shown);
    }

    [Fact]
    public void After_the_last_one_it_celebrates_and_before_without_room_any_place_will_do()
    {
        level.Initialize(yard);
        Finish(0);
        yard.Run(.2f);
        Finish(1);
        yard.Run(.5f);
        // Wide ones keep away from the outer places, and the inner ones are taken.
        Assert.True(this[2].Object.IsActive);
        Assert.Equal(0, this[2].SpawnPosition);
        yard.events.Clear();
        Finish(2);
        Assert.Equal("complete, hurray", yard.TakeEvents());
    }
}
