using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Text;

namespace Figwick.Versus;

/// <summary>
/// Short texts to and from every machine on the same network. Nothing here waits: the system collects what arrives between two frames.
/// </summary>
sealed class LocalNetwork : IDisposable
{
    /// <summary>In bytes. Longer texts don't come from this game, and are dropped.</summary>
    const int LongestText = 1024;

    readonly Socket _socket = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp)
    {
        Blocking = false, EnableBroadcast = true,
    };
    readonly IPEndPoint _place;
    readonly HashSet<IPAddress> _refusals = [];
    readonly byte[] _received = new byte[LongestText + 1];
    Task<IPAddress[]> _networks;

    /// <param name="place">The address 255.255.255.255 stands for all networks that the machine is part of.</param>
    LocalNetwork(IPEndPoint place)
    {
        _place = place;
        _networks = FindNetworks();
    }

    /// <summary>None when the system forbids it.</summary>
    public static LocalNetwork? Open(IPEndPoint place, bool listens)
    {
        LocalNetwork? opened = null;
        try
        {
            opened = new(place);
            if (listens) opened.Listen();
            return opened;
        }
        catch (SocketException error)
        {
            opened?.Dispose();
            Log.Warning($"Players near by can't be found: {error.Message}");
            return null;
        }
    }

    public void Send(string text)
    {
        if (!_networks.IsCompleted) return;
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        if (_networks.IsCompletedSuccessfully)
            foreach (IPAddress network in _networks.Result) TrySend(bytes, new(network, _place.Port));
        // The player may join a network meanwhile.
        _networks = FindNetworks();
    }

    /// <summary>The next text that has arrived, with its sender's address.</summary>
    public (string Text, string From)? Receive()
    {
        EndPoint from = new IPEndPoint(IPAddress.Any, 0);
        while (_socket.Poll(0, SelectMode.SelectRead))
        {
            try
            {
                int length = _socket.ReceiveFrom(_received, ref from);
                if (length <= LongestText) return (Encoding.UTF8.GetString(_received, 0, length), ((IPEndPoint)from).Address.ToString());
            }
            catch (SocketException)
            {
                // Some systems report a text that is too long, or that nobody listens at an address. The next text may be sound.
            }
        }
        return null;
    }

    public void Dispose() => _socket.Dispose();

    void Listen()
    {
        // Several games on one machine all hear everything.
        _socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.ReuseAddress, true);
        _socket.Bind(new IPEndPoint(IPAddress.Any, _place.Port));
    }

    void TrySend(byte[] bytes, IPEndPoint target)
    {
        try
        {
            _socket.SendTo(bytes, target);
        }
        catch (SocketException error)
        {
            // The other networks are told all the same.
            if (_refusals.Add(target.Address)) Log.Warning($"Players at {target.Address} don't hear of this one: {error.Message}");
        }
    }

    /// <summary>Some systems take long over it, so it is done in the background.</summary>
    Task<IPAddress[]> FindNetworks() =>
        _place.Address.Equals(IPAddress.Broadcast) ? Task.Run(FindOwnNetworks) : Task.FromResult<IPAddress[]>([_place.Address]);

    static IPAddress[] FindOwnNetworks() => NetworkInterface.GetAllNetworkInterfaces()
        .Where(static network => network.OperationalStatus is OperationalStatus.Up or OperationalStatus.Unknown)
        .SelectMany(static network => network.GetIPProperties().UnicastAddresses)
        .Where(static own => own.Address.AddressFamily == AddressFamily.InterNetwork)
        .Select(static own => BroadcastAddress(own.Address, own.IPv4Mask)).Distinct().ToArray();

    static IPAddress BroadcastAddress(IPAddress own, IPAddress mask) =>
        new([.. own.GetAddressBytes().Zip(mask.GetAddressBytes(), static (part, kept) => (byte)(part | ~kept))]);
}
