namespace Figwick.Battle;

// Over the network each machine asks for what its own player's channel does. The channel runs on while the answer is on its way.
public sealed partial class ActionMeter
{
    void AskForTick(Channel channel, Channel.Progress before)
    {
        if (!Side.isPlayer) return;
        StartRoutine(AwaitAnswer(PV2NetManager.SendChannelingTick(channel.use.figure.uid, Time.Ticks), ChannelingTick, channel, before));
    }

    void AskForNextStep(Channel channel, Channel.Progress before)
    {
        if (!Side.isPlayer) return;
        StartRoutine(AwaitAnswer(PV2NetManager.SendChannelingNextStep(Time.Ticks), ChannelingNextStep, channel, before));
    }

    void AskForExpiry(Channel channel, Channel.Progress before)
    {
        if (Side.isPlayer && !channel.isExpiring) StartRoutine(AwaitExpiry(channel, before));
    }

    IEnumerator<Wait> AwaitExpiry(Channel channel, Channel.Progress before)
    {
        channel.isExpiring = true;
        yield return StartRoutine(AwaitAnswer(PV2NetManager.SendChannelingExpire(Time.Ticks), ChannelingExpire, channel, before));
        channel.isExpiring = false;
    }

    /// <param name="before">From where a refused channel goes on, to ask once more.</param>
    IEnumerator<Wait> AwaitAnswer(PV2NetPlayerAction? request, Action<int> operation, Channel channel, Channel.Progress before)
    {
        yield return Wait.Until(() => request is not { isWaiting: true });
        // It has ended meanwhile, and the answer isn't meant for the next one.
        if (_channel != channel) yield break;
        if (request is { isConfirmed: true }) operation(request.seed);
        else channel.progress = before;
    }
}
