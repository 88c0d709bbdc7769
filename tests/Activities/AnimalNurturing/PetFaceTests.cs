namespace Mobbi.AnimalNurturing.Tests;

/// <summary>Tests for the pet's facial expressions: its tears, and its green face when it feels sick.</summary>
public sealed class PetFaceTests : CareFixture
{
    [Fact]
    public void The_pet_cries_with_both_eyes()
    {
        var head = House.pet.petObject!.Require(Joint.Head);
        var tears = House.expressions.tears.Transform;
        var firstTear = head.PointFromWorld(tears.Position);
        var secondTear = head.PointFromWorld(tears.Children.First().Position);

        Assert.True(Vector3.Distance(firstTear with { X = -firstTear.X }, secondTear) < .02f, $"{firstTear} and {secondTear}");
    }

    [Fact]
    public void Bad_food_turns_the_pet_green()
    {
        var originalColour = HeadColour;

        EatBadFood();
        play.Wait(2.5f);

        Assert.NotEqual(originalColour, HeadColour);
    }

    [Fact]
    public void A_happy_pet_has_its_own_colour_again_even_if_it_was_sick_twice()
    {
        var originalColour = HeadColour;
        EatBadFood();
        play.Wait(2.5f);
        EatBadFood();
        play.Wait(.5f);

        House.expressions.Show(Expression.Happy);
        play.Wait(2.5f);

        Assert.Equal(originalColour, HeadColour);
    }

    static Colour HeadColour
    {
        get
        {
            var body = House.pet.petObject!.Require<RiggedModelRenderer>();
            return body.Colours[body.RiggedModel.Parts.FindIndex(static part => part.Joint == Joint.Head)];
        }
    }

    static void EatBadFood() => House.expressions.Show(Expression.Nauseous, turnsGreen: true);
}
