namespace Mobbi.AnimalNurturing.Tests;

/// <summary>Tests for stroking the pet, which earns hearts until the pet gets annoyed.</summary>
public sealed class PettingTests : CareFixture
{
    [Fact]
    public void The_third_stroke_earns_a_heart_and_the_seventh_removes_one()
    {
        List<int> hearts = [];
        for (int i = 0; i < 7; i++)
        {
            StrokeAndWait();
            hearts.Add(House.hearts.Count);
        }

        Assert.Equal([1, 1, 2, 2, 2, 2, 1], hearts);
    }

    [Fact]
    public void An_annoyed_pet_calms_down_and_forgets_the_strokes_after_ten_seconds()
    {
        for (int i = 0; i < 5; i++) StrokeAndWait();
        Assert.Equal(5, House.petting.tapCount);

        play.Wait(10);

        Assert.Equal(0, House.petting.tapCount);
    }

    [Fact]
    public void A_happy_pet_forgets_earlier_strokes()
    {
        for (int i = 0; i < 5; i++) StrokeAndWait();
        play.Wait(4);
        ShowWish(Wish.Shower);
        TapBrickFor(Wish.Shower);
        play.WaitUntil(() => House.petting.tapCount == 0, timeout: 5);
        play.Wait(.1f);

        Assert.True(House.IsBusy(BusyStates.Washing));
        Assert.Equal(Expression.Happy, House.expressions.Current);
    }

    void StrokeAndWait()
    {
        const float StrokeInterval = 2.1f;
        House.petting.StrokePet();
        play.Wait(StrokeInterval);
    }
}
