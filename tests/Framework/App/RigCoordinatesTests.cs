using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class RigCoordinatesTests
{
    // Distance from the last sub-scene to the first when the view wraps around, in units.
    const float WrapDistance = 50;

    static readonly RigPose?[] poses =
        [CreatePose(0, height: 8), CreatePose(30, height: 8), CreatePose(50, height: 12), CreatePose(90, height: 4)];

    /// <summary>Poses of the camera rig while only the two middle sub-scenes are loaded. Null for sub-scenes that are not loaded.</summary>
    static readonly RigPose?[] middleLoaded = [null, poses[1], poses[2], null];

    [Theory]
    [InlineData(0, 0)]
    [InlineData(15, .5f)]
    [InlineData(40, 1.5f)]
    [InlineData(90, 3)]
    [InlineData(-12.5f, -.25f)]
    [InlineData(100, 3.2f)]
    public void Camera_position_is_converted_to_a_transition_value(float x, float value) =>
        Assert.Equal(value, RigCoordinates.GetTransitionValue(poses, x, WrapDistance)!.Value, 1e-5f);

    [Fact]
    public void Transition_value_is_converted_to_a_camera_pose()
    {
        Assert.Equal(CreatePose(40, height: 10), RigCoordinates.GetPoseAt(poses, 1.5f, WrapDistance));
        // The height is also interpolated where the view wraps around from the last sub-scene to the first.
        Assert.True(GetCameraPosition(3.4f).NearlyEquals(new(110, 5.6f, -24)));
        Assert.True(GetCameraPosition(-.4f).NearlyEquals(new(-20, 6.4f, -24)));
    }

    [Fact]
    public void Converted_transition_value_can_be_converted_back()
    {
        for (float value = -.49f; value < 3.5f; value += .07f)
            Assert.Equal(value, RigCoordinates.GetTransitionValue(poses, GetCameraPosition(value).X, WrapDistance)!.Value, 1e-4f);
    }

    [Fact]
    public void Rig_wraps_around_by_the_length_of_the_whole_ring() =>
        Assert.Equal(new(new(140, 0, 0), new(140, 0, 0)), RigCoordinates.GetWrapOffset(poses[0]!.Value, poses[3]!.Value, WrapDistance));

    [Fact]
    public void Transition_value_considers_only_loaded_sub_scenes()
    {
        Assert.Equal(1, RigCoordinates.GetTransitionValue(middleLoaded, cameraX: -5, WrapDistance));
        Assert.Equal(1.5f, RigCoordinates.GetTransitionValue(middleLoaded, cameraX: 40, WrapDistance));
        Assert.Equal(2, RigCoordinates.GetTransitionValue(middleLoaded, cameraX: 95, WrapDistance));
    }

    [Fact]
    public void Transition_value_is_unknown_unless_neighbours_are_loaded()
    {
        Assert.Null(RigCoordinates.GetTransitionValue([null, null], cameraX: 3, WrapDistance));
        Assert.Null(RigCoordinates.GetTransitionValue([poses[0], null, null, poses[3]], cameraX: 40, WrapDistance));
    }

    [Fact]
    public void Camera_has_no_pose_beyond_the_loaded_sub_scenes()
    {
        Assert.NotNull(RigCoordinates.GetPoseAt(middleLoaded, 2, WrapDistance));
        Assert.Null(RigCoordinates.GetPoseAt(middleLoaded, .9f, WrapDistance));
        Assert.Null(RigCoordinates.GetPoseAt(middleLoaded, 2.1f, WrapDistance));
        Assert.Null(RigCoordinates.GetPoseAt(middleLoaded, -.1f, WrapDistance));
    }

    static RigPose CreatePose(float x, float height) => new(new(x, height, -24), new(x + 1, 5, 4));

    static Vector3 GetCameraPosition(float transitionValue) =>
        RigCoordinates.GetPoseAt(poses, transitionValue, WrapDistance)!.Value.CameraPosition;
}
