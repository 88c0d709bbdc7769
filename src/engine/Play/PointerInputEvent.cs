using System.Globalization;

namespace Toybox;

/// <summary>
/// Touch or mouse event in an <see cref="InputScript"/>. Its position is a fraction of the screen size. Only a release or a cancellation
/// can have no position.
/// </summary>
sealed record PointerInputEvent(double Seconds, PointerInput Pointer) : InputEvent(Seconds)
{
    public override string Command
    {
        get
        {
            string command = $"{Pointer.Type.ToString().ToLowerInvariant()} {Pointer.Id}";
            if (Pointer.Position is not { } position) return command;
            return string.Create(CultureInfo.InvariantCulture, $"{command} {position.X:F5} {position.Y:F5}");
        }
    }

    public override void Send()
    {
        var pixel = Pointer.Position * Screen.Size;
        switch (Pointer.Type)
        {
            case PointerInput.Kind.Press: Pointers.Press(Pointer.Id, pixel!.Value); break;
            case PointerInput.Kind.Move: Pointers.Move(Pointer.Id, pixel!.Value); break;
            case PointerInput.Kind.Release: Pointers.Release(Pointer.Id, pixel); break;
            case PointerInput.Kind.Cancel: Pointers.Cancel(Pointer.Id); break;
        }
    }
}
