using ActionType = Figwick.Versus.PV2NetPlayerAction.ActionType;

namespace Figwick.Battle;

// Over the network each machine asks for what its own player's channel does. The channel runs on while the answer is on its way.
public sealed partial class ActionMeter
{
    /// <summary>The tick is as strong as the figure was on its player's machine when it was due there.</summary>
    internal void ChannelingTick(float damageFactor)
    {
        if (_channel is not { use.figure: var figure }) return;
        figure.finalDamageMultiplier = damageFactor;
        ChannelingTick();
        ForgetOldHack(figure);
    }

    void AskToTick(Channel channel, Channel.Progress before)
    {
        float damageFactor = channel.use.figure.finalDamageMultiplier;
        AskFor(ActionType.ChannelingTick, () => ChannelingTick(damageFactor), channel, before, damageFactor);
    }

    /// <param name="before">From where a refused channel goes on, to ask once more.</param>
    void AskFor(ActionType type, Action operation, Channel channel, Channel.Progress before, params ReadOnlySpan<object> arguments)
    {
        if (!Side.isPlayer || !channel.asked.Add(type)) return;
        PV2NetManager.Ask(type, isConfirmed =>
        {
            channel.asked.Remove(type);
            // The channel has ended meanwhile, and the answer isn't meant for the next one.
            if (_channel != channel) return;
            if (isConfirmed) operation();
            else channel.progress = before;
        }, arguments);
    }
}
