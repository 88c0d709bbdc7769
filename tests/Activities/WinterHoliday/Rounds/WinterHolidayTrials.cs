namespace Mobbi.WinterHoliday.Tests;

public sealed class WinterHolidayTrials() : Trials(WinterHolidaySet.Register);
