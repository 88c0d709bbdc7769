using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>
/// Tests for <see cref="MultipleBuildBlueprints"/>, a series of models that the player builds one after another. There are five spawn
/// positions at x = -4, -2, 0, 2 and 4. All models prefer the middle one.
/// </summary>
public sealed class MultipleBlueprintsTests
{
    const int Middle = 2;

    readonly BlueprintTestScene yard = BlueprintTestScene.WithoutModel();
    readonly MultipleBuildBlueprints level;

    public MultipleBlueprintsTests()
    {
        Transform[] places = [.. Enumerable.Range(0, 5).Select(i =>
        {
            var target = new SceneObject($"Place {i}").Transform;
            target.Position = new(2 * i - 4, -2, 0);
            return target;
        })];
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
        yard.Controller.Blueprint = level;
        yard.Wait(Time.FrameSeconds);
    }

    IEnumerable<bool> ModelVisibilities => level.multipleBuildBlueprints.Select(model => model.Object.IsActive);

    BuildBlueprint FirstModel => level.multipleBuildBlueprints[0];

    BuildBlueprint NarrowModel => level.multipleBuildBlueprints[1];

    BuildBlueprint WideModel => level.multipleBuildBlueprints[2];

    [Fact]
    public void First_model_appears_at_the_start_of_the_level()
    {
        Assert.Equal([false, false, false], ModelVisibilities);

        level.Initialize(yard.Controller);

        Assert.Equal([true, false, false], ModelVisibilities);
    }

    [Fact]
    public void Next_model_appears_at_a_free_place()
    {
        level.Initialize(yard.Controller);
        yard.TakeEvents();

        SkipExplosion(FirstModel);
        PlaceAllBricks(FirstModel);
        yard.Wait(.2f);

        Assert.Equal([true, true, false], ModelVisibilities);
        Assert.Equal("complete, next model", yard.TakeEvents());
        // The middle position is taken, so the model appears at the next one.
        Assert.Equal(Middle + 1, NarrowModel.SpawnPosition);
        Assert.Equal(new(2, -2, 0), NarrowModel.Transform.Position);
    }

    [Fact]
    public void Next_model_explodes_after_the_player_has_seen_it()
    {
        level.Initialize(yard.Controller);
        Complete(FirstModel);

        yard.Wait(.9f);
        Assert.All(NarrowModel.buildComponenets, static brick => Assert.NotNull(brick.Transform.Parent));

        yard.Wait(3);
        Assert.True(NarrowModel.FullyExploded);
    }

    [Fact]
    public void Reset_hides_all_models()
    {
        level.Initialize(yard.Controller);
        Complete(FirstModel);

        level.ResetMultipleBuild();

        Assert.Equal([false, false, false], ModelVisibilities);
    }

    [Fact]
    public void Wide_model_takes_an_outer_place_if_the_inner_ones_are_taken()
    {
        level.Initialize(yard.Controller);

        Complete(FirstModel);
        Complete(NarrowModel);

        Assert.True(WideModel.Object.IsActive);
        Assert.Equal(0, WideModel.SpawnPosition);
    }

    [Fact]
    public void Last_model_completes_the_level()
    {
        level.Initialize(yard.Controller);
        Complete(FirstModel);
        Complete(NarrowModel);
        yard.TakeEvents();

        SkipExplosion(WideModel);
        PlaceAllBricks(WideModel);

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

    /// <summary>Completes a model that has just appeared, and waits until the next one appears.</summary>
    void Complete(BuildBlueprint model)
    {
        SkipExplosion(model);
        PlaceAllBricks(model);
        yard.Wait(.5f);
    }

    static void PlaceAllBricks(BuildBlueprint model)
    {
        foreach (var brick in model.buildComponenets) model.AddBrickToList(brick);
    }

    // Skips the explosion of a model. Its bricks stay in place, and may overlap.
    void SkipExplosion(BuildBlueprint model)
    {
        foreach (var brick in model.buildComponenets) brick.Object.GetAll<BoxCollider>().ForEach(static box => box.IsTrigger = true);
        model.FullyExploded = true;
        yard.Wait(1);
    }
}
