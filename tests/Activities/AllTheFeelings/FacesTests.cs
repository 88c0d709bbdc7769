using Mobbi.AllTheFeelings;
using static Mobbi.FeelingGood.Audio_FeelingGood;
using static Mobbi.FeelingGood.CharacterBuilder_FG;

namespace Mobbi.FeelingGood.Tests;

public sealed class FacesTests
{
    /// <summary>Delay between choosing the correct head and the start of the celebration, in seconds.</summary>
    const float CelebrationDelay = 2;

    readonly PlaySession play;

    public FacesTests()
    {
        AllTheFeelingsSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("AllTheFeelings/Faces")).Wait(2);
    }

    static CharacterBuilder_FG Figure => Instance;

    static int HeadIndex => GetPartIndex(BodyPartType.Head);

    public static TheoryData<BodyPartType> BodyPartTypes => [.. Enum.GetValues<BodyPartType>()];

    [Fact]
    public void The_head_cannot_be_changed_during_the_celebration_even_if_the_legs_were_changed_just_before_it()
    {
        FindHead();
        play.Wait(CelebrationDelay - .2f);
        Figure.ReplaceLeg();
        play.WaitUntil(() => Figure.faceVfx.IsPlaying, timeout: .5f).Wait(1);

        Assert.False(Figure.BodyPartInteractionEnabled);
        Assert.All(Figure.bodyPartChangeMenu.buttons, static arrow => Assert.False(arrow.IsInteractable));
        int winningHeadIndex = HeadIndex;
        play.Wait(5);
        Assert.True(Figure.BodyPartInteractionEnabled);
        Assert.NotEqual(winningHeadIndex, Figure.signpost.currentIndex);
    }

    [Fact]
    public void Changing_the_head_cancels_the_celebration_timer()
    {
        FindHead();
        play.Wait(1);
        Assert.True(Sound.IsPlaying(SFX.fg_timer_up));

        Figure.ReplaceHead();
        play.Wait(.1f);
        Assert.False(Sound.IsPlaying(SFX.fg_timer_up));

        play.Wait(CelebrationDelay);
        Assert.False(Figure.faceVfx.IsPlaying);
    }

    [Fact]
    public void Returning_to_the_correct_head_starts_the_celebration_timer_again()
    {
        FindHead();
        play.Wait(1);
        Figure.ReplaceHead();
        play.Wait(.1f);

        Figure.ReplacePart(BodyPartType.Head, reverseOrder: true);

        play.Wait(CelebrationDelay - .2f);
        Assert.False(Figure.faceVfx.IsPlaying);
        play.WaitUntil(() => Figure.faceVfx.IsPlaying, timeout: .4f);
    }

    [Fact]
    public void Changing_the_body_does_not_delay_the_celebration()
    {
        FindHead();
        play.Wait(CelebrationDelay / 2);

        Figure.ReplaceBody();

        play.Wait(CelebrationDelay / 2 - .2f);
        Assert.False(Figure.faceVfx.IsPlaying);
        play.WaitUntil(() => Figure.faceVfx.IsPlaying, timeout: .4f);
    }

    [Theory]
    [MemberData(nameof(BodyPartTypes))]
    public void Body_parts_of_each_type_repeat_after_the_last_one(BodyPartType type)
    {
        int first = GetPartIndex(type);

        for (int i = 0; i < Figure.GetPartListByType(type).Count; i++) Figure.ReplacePart(type, reverseOrder: true);

        Assert.Equal(first, GetPartIndex(type));
    }

    [Theory]
    [MemberData(nameof(BodyPartTypes))]
    public void Body_parts_of_each_type_can_be_changed_in_both_directions(BodyPartType type)
    {
        int first = GetPartIndex(type);

        Figure.ReplacePart(type, reverseOrder: true);
        Assert.NotEqual(first, GetPartIndex(type));

        Figure.ReplacePart(type, reverseOrder: false);
        Assert.Equal(first, GetPartIndex(type));
    }

    [Fact]
    public void Changed_body_parts_stay_stacked()
    {
        foreach (var type in Enum.GetValues<BodyPartType>()) Figure.ReplacePart(type, reverseOrder: true);
        play.Wait(1);

        for (int i = 1; i < 4; i++)
        {
            var part = Figure.currentPartBrick[i].Transform;
            Assert.Equal(Figure.currentPartBrick[i - 1].topPosition, part.Parent);
            Assert.Equal(default, part.LocalPosition);
        }
    }

    static int GetPartIndex(BodyPartType type) => Figure.currentPartIndex[(int)type];

    void FindHead()
    {
        while (HeadIndex != Figure.signpost.currentIndex) Figure.ReplaceHead();
        Assert.False(Figure.faceVfx.IsPlaying);
    }
}
