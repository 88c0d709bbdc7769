namespace Mobbi.AirplaneAdventures.Tests;

public sealed class SuitcaseTests : AirportFixture
{
    [Theory]
    [InlineData(-.3f)]
    [InlineData(0)]
    [InlineData(.3f)]
    public void A_suitcase_dropped_on_a_visitor_with_full_hands_falls_to_the_floor_in_front(float offset)
    {
        WaitForVisitors();
        var visitor = airport.AirportVisitors.MinBy(static visitor => visitor.Transform.Position.Z)!;
        if (visitor.HasEmptyHands()) visitor.AssignItem(AddSuitcase());
        var suitcase = AddSuitcase();
        suitcase.Transform.Position = new(0, 0, AirportScene.FrontZ);
        play.Wait(1);

        play.Touch(suitcase.Transform.Position.Add(y: .3f)).MoveTo(visitor.Transform.Position.Add(x: offset, y: 1.6f)).Lift().Wait(2);

        Assert.InRange(suitcase.Transform.Position.Y, -.1f, .1f);
        Assert.True(suitcase.Transform.Position.Z < visitor.Transform.Position.Z);
        Assert.True(suitcase.bodyRenderer.IsVisible);
    }

    [Theory]
    [InlineData(.3f)]
    [InlineData(1)]
    [InlineData(1.6f)]
    public void A_visitor_takes_a_suitcase_wherever_it_is_dropped_on_them(float height)
    {
        WaitForVisitors();
        var visitor = airport.AirportVisitors.MinBy(static visitor => visitor.Transform.Position.Z)!;
        visitor.ReleaseItem();
        var suitcase = AddSuitcase();
        suitcase.Transform.Position = new(0, 0, AirportScene.FrontZ);
        play.Wait(1);
        Assert.True(visitor.HasEmptyHands());

        play.Touch(suitcase.Transform.Position.Add(y: .3f)).MoveTo(visitor.Transform.Position.Add(y: height)).Lift().Wait(.5f);

        Assert.False(visitor.HasEmptyHands());
    }

    Suitcase AddSuitcase()
    {
        var suitcase = airport.suitcasePrefab.Copy(isActive: true).Require<Suitcase>();
        airport.UpdateSnappingForSuitcase(suitcase);
        return suitcase;
    }
}
