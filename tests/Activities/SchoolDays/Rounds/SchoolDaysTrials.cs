namespace Mobbi.SchoolDays.Tests;

public sealed class SchoolDaysTrials() : Trials(SchoolDaysSet.Register);
