using Mobbi.Tottle;

namespace Mobbi.DoctorDoctor.Tests;

/// <summary>Test helpers for the rooms of the doctor's practice.</summary>
static class PracticeSession
{
    /// <summary>Opens a room of the doctor's practice, such as "CheckUp".</summary>
    public static PlaySession Open(string room)
    {
        DoctorDoctorSet.Register();
        return PlaySession.Open(PlaySet.PrepareEntryScene($"DoctorDoctor/{room}")).Wait(.1f);
    }

    /// <summary>Opens the check-up scene, and waits until the clipboard is shown.</summary>
    public static PlaySession OpenClipboard() => Open("CheckUp").WaitUntil(() => CheckupSceneController.Room.checkupClipboard.IsInPlace);

    /// <summary>Opens the check-up scene, and starts one of its games from the clipboard.</summary>
    /// <typeparam name="T">Type of the game's controller.</typeparam>
    public static (PlaySession Play, T Game) OpenCheck<T>() where T : Component
    {
        var play = OpenClipboard();
        var room = CheckupSceneController.Room;
        var option = room.options.Find(static option => option.Get<T>() is not null)!;
        room.SetSelectedOption(option);
        return (play, option.Get<T>()!);
    }

    /// <summary>Drags a figure by its head to a position in the scene.</summary>
    public static void DragFigure(PlaySession play, MobbiTottle figure, Vector3 to)
    {
        play.Touch(figure.HeadTransform.Position).MoveTo(to).Lift().Wait(1);
    }

    /// <summary>Returns the screen position of an object, in pixels.</summary>
    public static Vector2 PixelOf(Transform target) => Camera.Main!.ToScreen(target.Position).AsVector2();
}
