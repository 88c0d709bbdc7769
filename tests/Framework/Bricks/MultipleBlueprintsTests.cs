using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>
/// Tests of <see cref="MultipleBuildBlueprints"/> with five spawn positions at x = -4, -2, 0, 2 and 4. All models prefer the middle
/// position.
/// </summary>
public sealed class MultipleBlueprintsTests
{
    const int Middle = 2;

    readonly BlueprintTestScene yard = new();
    readonly MultipleBuildBlueprints level;

    public MultipleBlueprintsTests()
    {
        Transform[] places = [.. Enumerable.Range(0, 5).Select(i =>
        {
            var target = new SceneObject($"Place {i}").Transform;
            target.Position = new(2 * i - 4, -2, 0);
            return target;
        })];
        yard.Model.Object.DestroyNow();
        var models = new[]
        {
            CreateRow("First", width: 1, places),
            CreateRow("Narrow", width: 1, places),
            CreateRow("Wide", width: 3, places),
        };
        level = new SceneObject(name: "Level").Add<MultipleBuildBlueprints>(level =>
        {
            level.multipleBuildBlueprints = models;
            level.spawnPositions = places;
            level.SpawnPosition = Middle;
        });
        yard.ActiveModel = level;
        yard.Wait(Time.FrameSeconds);
    }

    IEnumerable<bool> ModelVisibilities => level.multipleBuildBlueprints.Select(model => model.Object.IsActive);

    [Fact]
    public void Next_model_appears_at_a_free_place_and_explodes()
    {
        Assert.Equal([false, false, false], ModelVisibilities);

        level.Initialize(yard);
        Assert.Equal([true, false, false], ModelVisibilities);

        yard.events.Clear();
        CompleteModel(0);
        yard.Wait(.2f);
        Assert.Equal([true, true, false], ModelVisibilities);
        Assert.Equal("complete, next model", yard.TakeEvents());
        // The middle position is taken, so the model appears at the next one.
        Assert.Equal(3, GetModel(1).SpawnPosition);
        Assert.Equal(new(2, -2, 0), GetModel(1).Transform.Position);

        // The player can look at the model before it explodes.
        yard.Wait(1.2f);
        Assert.All(GetModel(1).buildComponenets, static brick => Assert.NotNull(brick.Transform.Parent));

        yard.Wait(3);
        Assert.True(GetModel(1).FullyExploded);
    }

    [Fact]
    public void Reset_hides_all_models()
    {
        level.Initialize(yard);
        CompleteModel(0);
        yard.Wait(.2f);

        level.ResetMultipleBuild();

        Assert.Equal([false, false, false], ModelVisibilities);
    }

    [Fact]
    public void Model_takes_an_outer_place_if_all_others_are_taken_and_the_last_one_completes_the_level()
    {
        level.Initialize(yard);
        CompleteModel(0);
        yard.Wait(.2f);
        CompleteModel(1);
        yard.Wait(.5f);
        // Wide models avoid the outer positions, but the inner ones are taken.
        Assert.True(GetModel(2).Object.IsActive);
        Assert.Equal(0, GetModel(2).SpawnPosition);

        yard.events.Clear();
        CompleteModel(2);
        Assert.Equal("complete, hurray", yard.TakeEvents());
    }

    static BuildBlueprint CreateRow(string name, int width, Transform[] places)
    {
        var bricks = Enumerable.Range(0, width).Select(i => ($"{name} {i}", i - (width - 1) / 2f, 0f, Palette.Sky));
        var model = BlueprintTestScene.AddModel<BuildBlueprint>(name, [.. bricks]);
        model.spawnPositions = places;
        model.SpawnPosition = Middle;
        return model;
    }

    BuildBlueprint GetModel(int index) => level.multipleBuildBlueprints[index];

    /// <summary>Locks all bricks of a model in their positions without a drag.</summary>
    void CompleteModel(int index)
    {
        var model = GetModel(index);
        LetBricksOverlap(model);
        model.FullyExploded = true;
        yard.Wait(1);
        foreach (var brick in model.buildComponenets) model.AddBrickToList(brick);
    }

    static void LetBricksOverlap(BuildBlueprint model)
    {
        foreach (var brick in model.buildComponenets) brick.Object.GetAll<BoxCollider>().ForEach(static box => box.IsTrigger = true);
    }
}
