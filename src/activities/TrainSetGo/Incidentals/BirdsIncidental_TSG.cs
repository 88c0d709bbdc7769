namespace Mobbi.TrainSetGo;

/// <summary>Component for a flock of birds beside the track that fly away when the train comes.</summary>
public class BirdsIncidental_TSG : Component
{
    public IncidentalBird_TSG[] birds = [];

    public void TrainEnteredTrigger()
    {
        foreach (var bird in birds) bird.FlyAway();
    }
}
