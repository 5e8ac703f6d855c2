namespace Figwick.Story;

/// <summary>Green is mail, purple missions and rewards, blue news, red the versus hub.</summary>
public enum AntennaColor { Green, Purple, Blue, Red }

/// <summary>The lamp on top of the communicator, and the tail that joins it to an open window.</summary>
public sealed class CommunicatorAntenna : Component
{
    const string Blinking = "Communicator_Antenna_Light_Blink";

    public SpriteRenderer antennaLight, antennaTail;
    public Animator animator;

    AntennaColor _color;

    public bool Blinks(AntennaColor color) => _color == color && animator.IsName(Blinking);

    /// <param name="keepsTail">Leaves the tail, which joins the lamp to an open window.</param>
    public void Blink(AntennaColor color, bool keepsTail = false)
    {
        Light(color, Blinking);
        if (!keepsTail) antennaTail.Object.SetActive(false);
    }

    public void Shine(AntennaColor color) => Light(color, "Communicator_Antenna_Light_On");

    public void HoldWindow(AntennaColor color)
    {
        Shine(color);
        antennaTail.Object.SetActive(true);
        antennaTail.SpriteName = color switch
        {
            AntennaColor.Green => "gui_communicator_mail_tail",
            AntennaColor.Purple => "gui_communicator_missions_tail",
            _ => "gui_communicator_red_tail",
        };
    }

    public void Hide()
    {
        antennaLight.Object.SetActive(false);
        antennaTail.Object.SetActive(false);
    }

    void Light(AntennaColor color, string state)
    {
        _color = color;
        antennaLight.Object.SetActive(true);
        antennaLight.SpriteName = $"gui_communicator_antenna_{color.ToString().ToLowerInvariant()}";
        animator.Play(state);
    }
}
