namespace Mobbi.TrainSetGo;

/// <summary>What happens between the stations when the train passes.</summary>
static class Wayside
{
    public static void AddIncidentals(this Scene scene) { }
}
