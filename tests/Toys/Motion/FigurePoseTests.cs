using Toybox.Toys.Motion;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class FigurePoseTests
{
    public FigurePoseTests() => Meadow.Open();

    [Fact]
    public void Hop_is_in_the_air_while_the_game_turns_the_figure()
    {
        var clip = JumpingClips.Hopping;
        var pose = new Pose();
        Assert.True(clip.Length >= .55f);

        for (float t = .25f; t < .53f; t += Time.FrameSeconds)
        {
            pose.Clear();
            clip.Apply(pose, t);
            Assert.True(pose.GetOffset(Joint.Root).Y > 0);
        }
    }

    [Fact]
    public void Sitting_animal_has_lower_hips()
    {
        var dog = Toy.AnimalFigure("dog").Instantiate().Get<Animator>()!;
        dog.SetBool("IsIdle", true);
        float standingHeight = MeasureHipHeight();

        dog.SetBool("IsSitting", true);
        Assert.True(MeasureHipHeight() < .9f * standingHeight);

        // The animal stays seated while it waves.
        dog.SetTrigger("Wave");
        Assert.True(MeasureHipHeight() < .9f * standingHeight);

        float MeasureHipHeight()
        {
            World.Simulate(.5f);
            return dog.Get<RiggedModelRenderer>()![Joint.Hips]!.LocalPosition.Y;
        }
    }

    [Fact]
    public void Long_skirt_does_not_reach_through_the_seat()
    {
        var queen = Toy.Person(Characters.Queen).Instantiate().Get<Animator>()!;
        queen.SetBool("IsIdle", true);
        queen.SetBool("IsSitting", true);
        World.Simulate(.5f);

        var renderer = queen.Get<RiggedModelRenderer>()!;
        var skirt = renderer.RiggedModel.Parts.First(static part => part.Joint == Joint.Skirt).Model[DetailLevel.Middle].Bounds;
        float hem = skirt.Min.Y * renderer.RiggedModel.FindBone(Joint.Skirt).Scale.Y * renderer.RiggedModel.UnitSize;
        Assert.True(renderer[Joint.Skirt]!.PointToWorld(new(0, hem, 0)).Y > -.1f);
    }
}
