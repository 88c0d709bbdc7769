namespace Mobbi.SchoolDays.Tests;

public sealed class SchoolDaysPlaythroughTests() : PlaythroughTests(SchoolDaysSet.Register);
