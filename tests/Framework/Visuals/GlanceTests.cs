using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the random glances of a character, who sometimes looks at the camera.</summary>
public sealed class GlanceTests : HeadFixture
{
    const float GlanceSeconds = .1f;

    static readonly Vector3 cameraPosition = new(0, 2, -20);

    // Area in front of the figure from which it chooses the points to look at.
    static readonly Bounds viewArea = new(new(-10, 0, 1.5f), new(10, 3, 6));

    public GlanceTests() => new SceneObject(name: "Camera") { Transform = { Position = cameraPosition } }.Add<Camera>();

    [Fact]
    public void One_glance_in_six_meets_the_camera()
    {
        var glances = RecordGlances(1500);

        Assert.InRange(glances.Count(IsAtCamera), 200, 300);
    }

    [Fact]
    public void Two_glances_in_a_row_never_meet_the_camera()
    {
        var glances = RecordGlances(1500);

        Assert.DoesNotContain(glances.Zip(glances.Skip(1)), static pair => IsAtCamera(pair.First) && IsAtCamera(pair.Second));
    }

    [Fact]
    public void All_other_glances_stay_in_front_of_the_figure()
    {
        var glances = RecordGlances(1500);

        Assert.All(glances.Where(static glance => !IsAtCamera(glance)),
            static glance => Assert.Equal(glance, Vector3.Clamp(glance, viewArea.Min, viewArea.Max)));
    }

    [Theory]
    [InlineData(145)]
    [InlineData(180)]
    [InlineData(215)]
    [InlineData(250)]
    public void Figure_that_stands_sideways_or_faces_the_camera_never_shows_the_back_of_its_head(float yaw)
    {
        body.Transform.LocalEulerAngles = new(0, yaw, 0);
        var directionToCamera = cameraPosition - body.Transform.Position;

        Assert.All(RecordGlances(300),
            glance => Assert.True(Vector3.Dot(glance - body.Transform.Position, directionToCamera) > 0));
    }

    static bool IsAtCamera(Vector3 glance) => glance == cameraPosition;

    /// <summary>Records successive glances, and returns the points that the character looks at.</summary>
    List<Vector3> RecordGlances(int count)
    {
        var attention = new Attention(body.Add<EmptyComponent>()) { IntervalMin = GlanceSeconds, IntervalMax = GlanceSeconds };
        attention.LookAround();
        var glances = new List<Vector3>();
        for (int i = 0; i < count; i++)
        {
            glances.Add(attention.RandomPosition);
            World.Simulate(GlanceSeconds);
        }
        return glances;
    }

    sealed class EmptyComponent : Component;
}
