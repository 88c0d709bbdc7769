namespace Toybox.Toys.Tests;

public sealed class AnimationContinuityTests
{
    public static TheoryData<string> ControllerNames => [.. ToyControllers.byName.Keys];

    [Theory]
    [MemberData(nameof(ControllerNames))]
    public void Animations_are_continuous(string controller)
    {
        Pose pose = new();
        Pose last = new();
        var states = ToyControllers.byName[controller].Layers.SelectMany(static layer => layer.States);
        foreach (var clip in states.Select(static state => state.Clip).Distinct())
        {
            last.Clear();
            clip.Apply(last, 0);
            for (float t = Time.FrameSeconds; t <= clip.Length * 2; t += Time.FrameSeconds)
            {
                pose.Clear();
                clip.Apply(pose, t);
                AssertContinuous(last, pose, $"{clip.Name} at {t:0.00}");
                last.CopyFrom(pose);
            }
        }
    }

    /// <summary>Asserts that no joint jumps between two consecutive frames.</summary>
    static void AssertContinuous(Pose previous, Pose pose, string moment)
    {
        const float MaxRotation = 40;
        for (var joint = Joint.Root; joint < (Joint)Pose.JointCount; joint++)
        {
            string message = $"{moment}: {joint}";
            Assert.True(Angle.Between(pose.GetRotation(joint), previous.GetRotation(joint)) < MaxRotation, message + " turns");
            Assert.True(Vector3.Distance(pose.GetOffset(joint), previous.GetOffset(joint)) < .2f, message + " moves");
            var scale = pose.GetScale(joint);
            Assert.True(Vector3.Distance(scale, previous.GetScale(joint)) < .5f && scale.Y > 0, message + " grows");
        }
        Assert.True(MathF.Abs(pose.SittingAmount - previous.SittingAmount) < .25f, moment + " sits down");
    }
}
