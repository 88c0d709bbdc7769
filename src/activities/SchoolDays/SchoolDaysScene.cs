namespace Mobbi.SchoolDays;

/// <summary>The frame around the places; each brings its own light and music.</summary>
sealed class SchoolDaysScene : ActivityScene
{
    protected override void Build() { }
}
