namespace Mobbi.AirplaneAdventures;

/// <summary>Gives the plane the colour, and then the pilot, that the child chooses.</summary>
public sealed class AirplaneChoice : Component
{
    public FH_SceneController game = null!;

    /// <summary>All that is seen of the plane; hidden until it has a colour.</summary>
    public SceneObject airplaneGroupObject = null!;

    public ModelRenderer airplaneTexture = null!;
    public Colour[] planeColours = [];
    public Transform pilotPosition = null!;

    int selectionStage;

    public void SelectOption(int buttonID)
    {
        if (selectionStage++ == 0) SetPlaneTexture(buttonID);
        else
        {
            SetPilot(buttonID);
            game.selectionPanel.Hide();
            CallAfter(.25f, () => game.Pilot?.WaveAtCamera());
        }
        game.airplane.tricks.animator.SetTrigger("Select");
    }

    /// <summary>The next choice is that of the colour.</summary>
    public void BeginAnew() => selectionStage = 0;

    public void Forget()
    {
        airplaneGroupObject.IsActive = false;
        game.DestoryActivePilot();
        BeginAnew();
    }

    void SetPlaneTexture(int buttonID)
    {
        airplaneGroupObject.IsActive = true;
        game.DestoryActivePilot();
        airplaneTexture.Colour = planeColours[buttonID];
    }

    void SetPilot(int buttonID)
    {
        var pilot = game.selectionPanel.PilotOptions[buttonID].Object.Copy(pilotPosition, pilotPosition.Position, pilotPosition.Rotation,
            isActive: true);
        game.SetActivePilot(pilot.Require<Pilot>());
        game.ResetTimeout();
    }
}
