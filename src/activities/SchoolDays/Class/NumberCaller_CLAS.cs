namespace Mobbi.SchoolDays;

/// <summary>The big block that shows how many are wanted, and says it.</summary>
public sealed class NumberCaller_CLAS : AbstractTouchable
{
    /// <summary>Shows the number on the block.</summary>
    public ModelRenderer face = null!;

    /// <summary>For 1 to 9.</summary>
    public Model[] numbers = [];

    public void ChangeNumber(int number)
    {
        if (number >= 1 && number <= numbers.Length) face.Model = numbers[number - 1];
    }

    /// <summary>Grows for a moment. No tap counts meanwhile.</summary>
    public void Pulse()
    {
        if (!IsTouchable) return;
        IsTouchable = false;
        Transform.PunchScale(new(.1f), .5f, 7).WhenKilled(() => IsTouchable = true);
    }
}
