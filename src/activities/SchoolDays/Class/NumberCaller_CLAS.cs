namespace Mobbi.SchoolDays;

/// <summary>Block that shows the target number of objects in the counting game.</summary>
public sealed class NumberCaller_CLAS : AbstractTouchable
{
    /// <summary>Renderer of the digit on the front of the block.</summary>
    public ModelRenderer face = null!;

    /// <summary>3D models of the digits 1 to 9. Index 0 is the digit 1.</summary>
    public Model[] numbers = [];

    public void ChangeNumber(int number)
    {
        if (number >= 1 && number <= numbers.Length) face.Model = numbers[number - 1];
    }

    /// <summary>Plays a pulse animation on the block. The block ignores touches until the animation ends.</summary>
    public void Pulse()
    {
        if (!IsTouchable) return;
        IsTouchable = false;
        Transform.PunchScale(new(.1f), seconds: .5f, vibrato: 7).WhenEnded(() => IsTouchable = true);
    }
}
