namespace Mobbi.UI;

/// <summary>Number picker for the hour of the day, from 0 to 23. Displayed in 12-hour format.</summary>
public class BedtimeModeTimePickerNumberBox : BaseTimePickerNumberBox
{
    const int HoursPerDay = 24;

    public string DisplayValue => GetDisplayValue(Value);

    public override void OnChange(int direction)
    {
        base.OnChange(direction);
        Value = (Value + direction + HoursPerDay) % HoursPerDay;
    }

    public override string GetDisplayValue(int value)
    {
        int hour = value % 12 == 0 ? 12 : value % 12;
        return $"{hour} {(value < 12 ? "AM" : "PM")}";
    }
}
