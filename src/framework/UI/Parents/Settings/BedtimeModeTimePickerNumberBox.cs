namespace Mobbi.UI;

/// <summary>An hour of the day.</summary>
public class BedtimeModeTimePickerNumberBox : BaseTimePickerNumberBox
{
    public string DisplayValue => GetDisplayValue(Value);

    public override void OnChange(int direction)
    {
        base.OnChange(direction);
        Value = (Value + direction + 24) % 24;
    }

    public override string GetDisplayValue(int value) => $"{(value % 12 == 0 ? 12 : value % 12)} {(value < 12 ? "AM" : "PM")}";
}
