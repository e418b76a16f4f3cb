using Quorvane.Core;

namespace Quorvane.Campaign;

/// <summary>One handicap of a challenge: what it is, whether it was done today, and its switch.</summary>
public sealed class Challange_Mission : Widget
{
    const float Width = 9.5f, Height = 0.85f;

    Label textName = null!;
    SceneObject textStatus = null!;
    Sprite iconRenderer = null!;
    Slider toggleSwitch = null!;
    Action? onChange;
    bool isOn;

    public bool IsOn
    {
        get => isOn;
        set => toggleSwitch.Show((isOn = value) ? 1 : 0);
    }

    public bool IsDone { set => textStatus.SetActive(value); }

    public void Setup(int mission, Action change)
    {
        textName.SetText("txt_challange_mission_" + mission);
        iconRenderer.Show("icons/handicaps/" + mission);
        onChange = change;
    }

    protected override void Layout()
    {
        Object.Inset(0, 0, Width, Height);
        iconRenderer = Object.Picture(-4.2f, 0, "", 0.66f);
        textName = Object.Body(-3.55f, 0, "", 4, 5.6f);
        textStatus = Object.Picture(2.5f, 0, "ui/check-on", 0.55f).Object;
        toggleSwitch = Object.Switch(3.8f, 0, Turn);
    }

    // The switch tells its value for as long as the finger holds it.
    void Turn(bool on)
    {
        if (isOn == on)
            return;
        isOn = on;
        onChange?.Invoke();
    }
}
