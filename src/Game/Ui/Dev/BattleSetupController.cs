namespace Figwick.Ui;

/// <summary>A stage for trying animations: at each press one of two figures plays one, with its camera. They take turns.</summary>
public sealed class BattleSetupController : Component
{
    public Animator player1Animator, player2Animator, player1CameraAnimator, player2CameraAnimator;
    /// <summary>Keeps presses out until an animation's event calls <see cref="OnSequenceComplete"/>.</summary>
    public bool isPlaying;
    public bool isPlayer1 = true;

    public void PlayAnimation(string stateName, bool isPlayer1)
    {
        if (isPlaying) return;
        (isPlayer1 ? player1Animator : player2Animator).Play(stateName);
        (isPlayer1 ? player1CameraAnimator : player2CameraAnimator).Play(stateName);
    }

    public void OnSequenceComplete() => isPlaying = false;

    protected override void OnStep()
    {
        if (!Pointer.Pressed || isPlaying) return;
        PlayAnimation(Random.Value < 0.5f ? "flinkard" : "heroic pose", isPlayer1);
        isPlayer1 = !isPlayer1;
    }
}
