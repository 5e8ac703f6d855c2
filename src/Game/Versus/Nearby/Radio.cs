namespace Figwick.Versus;

/// <summary>
/// The machine's Bluetooth radio, in both of its roles at once. As server it looks for machines that advertise the game, and writes to
/// them; as client it advertises itself, and answers. This one stands for a machine without a radio, or without a way for the game to use
/// it: it is never ready. A real one uses the service 37200001-7638-4216-B629-96AD40F79AA1 with the characteristic
/// 37200002-7638-4216-B629-96AD40F79AA1 (read, write, notify), and reports within the frame.
/// </summary>
public class Radio
{
    public virtual void Initialize(Action ready, Action<string> failed) { }
    public virtual void Deinitialize() { }

    /// <param name="networkName">Machines whose advertised name begins with it are connected to.</param>
    /// <param name="connected">One of them can be written to.</param>
    /// <param name="answered">One of them has changed its value.</param>
    public virtual void StartServer(
        string networkName, Action<Device> connected, Action<Device> disconnected, Action<Device, byte[]> answered) { }
    public virtual void StopServer() { }
    public virtual void Write(Device device, byte[] value, Action written) { }

    /// <param name="networkName">The advertised name is this, a colon and the machine's own name.</param>
    /// <param name="received">Another machine has written.</param>
    public virtual void StartClient(string networkName, Action<byte[]> received) { }
    public virtual void StopClient() { }
    /// <summary>Every machine that has connected to this one hears of it.</summary>
    public virtual void SetValue(byte[] value) { }

    /// <summary>Another machine.</summary>
    public sealed class Device(string name)
    {
        public string name { get; } = name;
    }
}
