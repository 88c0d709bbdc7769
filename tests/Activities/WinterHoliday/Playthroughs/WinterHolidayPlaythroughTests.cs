namespace Mobbi.WinterHoliday.Tests;

public sealed class WinterHolidayPlaythroughTests() : PlaythroughTests(WinterHolidaySet.Register);
