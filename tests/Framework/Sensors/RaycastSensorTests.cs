using Mobbi.Sensors;

namespace Toybox.Framework.Tests;

public sealed class RaycastSensorTests
{
    const int DetectedLayer = 3;

    readonly RaycastSensor sensor;

    public RaycastSensorTests()
    {
        World.Start();
        sensor = new SceneObject(name: "Car").Add<RaycastSensor>(sensor => sensor.layerMask = 1 << DetectedLayer);
    }

    [Fact]
    public void Sensor_detects_objects_on_both_sides()
    {
        AddBox("left", new(-4.5f, 0, 4), new(1));
        AddBox("right", new(4.5f, 0, 4), new(1));

        Assert.Equal("left 5.7, right 5.7", DescribeDetected());
    }

    [Fact]
    public void Sensor_ignores_distant_objects_and_other_layers()
    {
        AddBox("cloud", new(0, 0, 2), new(1), layer: DetectedLayer + 1);
        AddBox("far", new(0, 0, 11), new(1));

        Assert.Equal("", DescribeDetected());
    }

    [Fact]
    public void Each_ray_detects_the_nearest_object()
    {
        AddBox("left", new(-4.5f, 0, 4), new(1));
        AddBox("right", new(4.5f, 0, 4), new(1));
        // An object on another layer does not hide the wall.
        AddBox("cloud", new(0, 0, 2), new(1), layer: DetectedLayer + 1);
        AddWall();

        Assert.Equal("wall 2.5, wall 3.5, wall 3.5", DescribeDetected());
    }

    [Fact]
    public void Sensor_without_rays_to_the_sides_looks_only_ahead()
    {
        AddWall();

        sensor.raysPerDirection = 0;

        Assert.Equal("wall 2.5", DescribeDetected());
    }

    [Fact]
    public void Sensor_data_describe_the_detected_object()
    {
        var wall = AddWall();
        var sensorData = sensor.CollectSensorData()[0];
        Assert.Equal(wall.Transform, sensorData.Transform);
        Assert.Equal(new(0, 0, 2.5f), sensorData.Position);
        Assert.Equal("Toy", sensorData.Tag);
        Assert.Equal(DetectedLayer, sensorData.Layer);
        Assert.Equal(0, sensorData.TimeStamp);
        Assert.Equal("[SensorData] Name=(wall), Tag=(Toy), Transform=(wall (Transform)), Position=(<0, 0, 2.5>)", sensorData.ToString());
    }

    [Fact]
    public void Data_of_the_same_object_are_equal_only_for_their_comparer()
    {
        AddWall();
        var first = sensor.CollectSensorData()[0];
        var second = sensor.CollectSensorData()[0];
        Assert.NotEqual(first, second);
        Assert.Single(new[] { first, second }.Distinct(new SensorDataEqualityComparer()));
    }

    [Fact]
    public void Rays_are_spread_evenly()
    {
        sensor.raysPerDirection = 3;
        sensor.rayLength = 20;

        foreach (int degrees in new[] { 0, -15, -30, -45, 15, 30, 45 })
            AddBox($"{degrees}", Vector3.Transform(new(0, 0, 8), Angle.Euler(0, degrees, 0)), new(.2f));
        Assert.Equal("0 -45 -30 -15 45 30 15", string.Join(" ", sensor.CollectSensorData().Select(data => data.Name)));
    }

    [Fact]
    public void Ray_can_slope_down()
    {
        AddBox("stone", new(0, 0, 8), new(.2f));
        sensor.rayLength = 20;
        sensor.raysPerDirection = 0;
        sensor.startVerticalOffset = 4;
        sensor.endVerticalOffset = 0;
        // At a distance of 8 units, the ray is still 2.4 units above the ground.
        Assert.Empty(sensor.CollectSensorData());

        AddBox("hill", new(0, 2.4f, 8), new(.5f));
        Assert.Equal("hill", Assert.Single(sensor.CollectSensorData()).Name);
    }

    static SceneObject AddBox(string name, Vector3 position, Vector3 size, int layer = DetectedLayer)
    {
        var box = new SceneObject(name) { Layer = layer, Tag = "Toy" };
        box.Transform.Position = position;
        box.Add<BoxCollider>(shape => shape.Size = size);
        return box;
    }

    static SceneObject AddWall() => AddBox("wall", new(0, 0, 3), new(20, 1, 1));

    string DescribeDetected() => string.Join(", ", sensor.CollectSensorData().Select(data => $"{data.Name} {data.Distance:0.0}"));
}
