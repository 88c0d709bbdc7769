namespace Mobbi.SchoolDays;

/// <summary>Component for a block that shows how many objects are needed in the counting game.</summary>
public sealed class NumberCaller_CLAS : AbstractTouchable
{
    /// <summary>Renderer of the number on the front of the block.</summary>
    public ModelRenderer face = null!;

    /// <summary>3D models of the numbers from 1 to 9, indexed by number minus 1.</summary>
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
