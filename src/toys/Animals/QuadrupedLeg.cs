namespace Toybox.Toys.Animals;

/// <summary>Leg and foot of a four-legged animal. Positions are relative to the hip.</summary>
/// <param name="hipHeight">Height of the hip above the ground.</param>
/// <param name="footColour">Colour of the foot, or null for the fur colour.</param>
sealed class QuadrupedLeg(float thickness, float hipHeight, Colour? footColour)
{
    public Model Build() => Build(CreateShape(footLength: 1.2f, footOffset: .16f));

    /// <summary>Builds the hind leg of an animal that hops or sits, with a thick thigh and a long foot.</summary>
    /// <param name="radius">Radius of the thigh.</param>
    public Model BuildWithHaunch(float radius)
    {
        var haunch = Sdf.Ellipsoid(radius * .62f, radius, radius * 1.05f).At(radius * .2f, 0, radius * .1f);
        return Build(CreateShape(footLength: 1.7f, footOffset: .6f).UnionWith(blendDistance: .08f, haunch));
    }

    Model Build(Shape leg)
    {
        var footRegion = Sdf.Below(thickness * .85f - hipHeight);
        return ShapeMesher.Build(BodyPlan.CutAtGround(leg, hipHeight), BodyPlan.FurPaint, PaintRegion.Optional(footColour, footRegion));
    }

    /// <summary>Creates the shape of the leg and foot.</summary>
    /// <param name="footLength">Half the length of the foot, relative to the leg's thickness.</param>
    /// <param name="footOffset">Forward offset of the foot, relative to the leg's thickness.</param>
    Shape CreateShape(float footLength, float footOffset)
    {
        var shin = Sdf.Capsule(default, new(0, thickness * .8f - hipHeight, 0), thickness * 1.05f, thickness * .92f);
        var foot = Sdf.Box(thickness * 1.1f, thickness * .62f, thickness * footLength, thickness * .55f)
            .At(0, thickness * .6f - hipHeight, thickness * footOffset);
        return Sdf.SmoothUnion(blendDistance: .06f, shin, foot);
    }
}
