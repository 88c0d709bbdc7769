namespace Mobbi.AnimalNurturing.Tests;

/// <summary>Tests for the facial expressions of the pet: its tears, and the green colour when it feels sick.</summary>
public sealed class PetFaceTests : CareFixture
{
    [Fact]
    public void The_pet_cries_with_both_eyes()
    {
        var head = House.pet.petObject!.Require(Joint.Head);
        var tears = House.expressions.cryVfx.Transform;
        var firstTear = head.PointFromWorld(tears.Position);
        var secondTear = head.PointFromWorld(tears.Children.First().Position);

        Assert.True(Vector3.Distance(firstTear with { X = -firstTear.X }, secondTear) < .02f, $"{firstTear} and {secondTear}");
    }

    [Fact]
    public void Bad_food_turns_the_pet_green_and_its_own_colour_always_returns()
    {
        var body = House.pet.petObject!.Require<RiggedModelRenderer>();
        var originalColour = HeadColour();
        House.expressions.Show(Expression.Nauseous, turnsGreen: true);
        play.Wait(2.5f);

        Assert.NotEqual(originalColour, HeadColour());

        House.expressions.Show(Expression.Nauseous, turnsGreen: true);
        play.Wait(.5f);
        House.expressions.Show(Expression.Happy);
        play.Wait(2.5f);

        Assert.Equal(originalColour, HeadColour());

        Colour HeadColour() => body.Colours[body.RiggedModel.Parts.FindIndex(static part => part.Joint == Joint.Head)];
    }
}
