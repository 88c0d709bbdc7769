namespace Mobbi.TrainSetGo;

/// <summary>Flock of birds beside the track that flies away when the train approaches.</summary>
public class BirdsIncidental_TSG : Component
{
    public IncidentalBird_TSG[] birds = [];

    public void TrainEnteredTrigger()
    {
        foreach (var bird in birds) bird.FlyAway();
    }
}
