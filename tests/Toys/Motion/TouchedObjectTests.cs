using Toybox.Toys.Motion;

namespace Toybox.Toys.Tests;

public sealed class TouchedObjectTests
{
    public TouchedObjectTests() => Meadow.Open();

    [Theory]
    [InlineData("Wobble")]
    [InlineData("Pulse")]
    public void Touched_house_moves_less_than_a_small_object(string animation)
    {
        float smallMovement = MeasureMovement(scale: 1);
        float houseMovement = MeasureMovement(scale: 6);

        Assert.InRange(houseMovement, .1f * smallMovement, smallMovement);

        // Returns the maximum displacement of a corner of an animated object.
        float MeasureMovement(float scale)
        {
            var house = new SceneObject(name: "House");
            house.Add<ModelRenderer>(static renderer => renderer.Model = Model.Create(static mesh => mesh.AddBox(new(2), edgeRadius: .1f)));
            house.Transform.LocalScale = new(scale);
            house.TriggerAnimation(animation);
            float max = 0;
            for (int frame = 0; frame < 60; frame++)
            {
                World.Step();
                max = MathF.Max(max, Vector3.Distance(house.Transform.PointToWorld(Vector3.One), scale * Vector3.One));
            }
            return max;
        }
    }
}
