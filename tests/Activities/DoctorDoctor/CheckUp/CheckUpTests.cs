using static Mobbi.DoctorDoctor.Tests.PracticeSession;

namespace Mobbi.DoctorDoctor.Tests;

public sealed class CheckUpTests
{
    [Fact]
    public void Leaving_just_after_the_third_check_still_brings_the_next_family_with_different_checks()
    {
        var play = OpenClipboard();
        var room = CheckupSceneController.Room;
        var patient = room.ActiveCheckupTottle;
        var completedChecks = room.options.FindAll(option => option.IsClipboardActive);
        completedChecks.ForEach(option => option.Complete(delay: 1.2f));

        play.Tap("Right arrow").Wait(3).Tap("Left arrow")
            .WaitUntil(() => room.ActiveCheckupTottle != patient && room.checkupClipboard.IsInPlace);

        var nextChecks = room.options.FindAll(option => option is { IsClipboardActive: true, IsComplete: false });
        Assert.Equal(3, nextChecks.Count);
        Assert.Single(nextChecks.Intersect(completedChecks));
    }

    [Fact]
    public void All_five_children_are_examined_before_the_first_one_returns()
    {
        var play = Open("CheckUp");
        var room = CheckupSceneController.Room;
        HashSet<DDPatientSelector.CharacterId> patients = [];
        for (int i = 0; i < 5; i++)
        {
            play.WaitUntil(() => room.checkupClipboard.IsInPlace && !patients.Contains(room.ActiveCheckupTottle!.CharacterID), timeout: 40);
            patients.Add(room.ActiveCheckupTottle!.CharacterID);
            room.options.FindAll(option => option.IsClipboardActive).ForEach(option => option.Complete(delay: .1f));
        }
        Assert.Equal(5, patients.Count);
    }
}
