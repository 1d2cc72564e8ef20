using System.Net.NetworkInformation;
using System.Net.Sockets;
using Microsoft.AspNetCore.Http.Extensions;
using Server;

namespace Host;

/// <summary>A world that games on other machines reach over the network.</summary>
internal sealed class TownServer(ServeOptions options)
{
    /// <summary>Bytes; the world itself is stricter with most requests.</summary>
    private const long LONGEST = 8 * 1024 * 1024;
    private const int MOST_CONNECTIONS = 2000;

    /// <returns>False when it couldn't begin. Whoever started it has read why.</returns>
    public async Task<bool> Run()
    {
        using World world = new(new WorldOptions
        {
            Content = options.Content, File = options.Town, SellsForMoney = false, HasTownsfolk = options.HasTownsfolk, Log = Tell,
        });
        if (!await world.Opened)
            return false;
        WebApplicationBuilder builder = WebApplication.CreateSlimBuilder();
        // A start that fails is told below, without a stack trace.
        builder.Logging.SetMinimumLevel(LogLevel.Warning).AddFilter("Microsoft.Extensions.Hosting", LogLevel.None);
        builder.Logging.AddSimpleConsole(lines => (lines.TimestampFormat, lines.UseUtcTimestamp) = ("yyyy-MM-dd HH:mm:ss'Z '", true));
        builder.WebHost.ConfigureKestrel(server =>
        {
            server.ListenAnyIP(options.Port);
            server.AddServerHeader = false;
            server.Limits.MaxRequestBodySize = LONGEST;
            server.Limits.MaxConcurrentConnections = MOST_CONNECTIONS;
        });
        await using WebApplication app = builder.Build();
        app.Run(context => Answer(world, context));
        try
        {
            await app.StartAsync();
        }
        catch (Exception error) when (error is IOException or SocketException)
        {
            string why = error is IOException ? "is taken, perhaps by another ./serve" : "isn't open to you; those from 1024 on are";
            Console.Error.WriteLine($"Port {options.Port} {why}.");
            return false;
        }
        catch (OperationCanceledException)
        {
            // Whoever started it thought better of it.
            return true;
        }
        int port = new Uri(app.Urls.First()).Port;
        Tell($"The town is open for games of version {World.Version}. On each computer: ./play --server {Home(Environment.MachineName.ToLowerInvariant())}");
        if (FindNumbers() is { Length: > 0 } numbers)
            Tell($"Where that name isn't known: ./play --server {string.Join(" or ", numbers.Select(Home))}");
        await app.WaitForShutdownAsync();
        return true;

        string Home(string machine) => $"http://{machine}:{port}";
    }

    /// <summary>The machine's addresses in its networks. Those that only it knows, such as for containers, lead nowhere else.</summary>
    private static string[] FindNumbers()
    {
        IPInterfaceProperties[] networks =
        [
            .. from card in NetworkInterface.GetAllNetworkInterfaces()
               where card.OperationalStatus == OperationalStatus.Up && card.NetworkInterfaceType != NetworkInterfaceType.Loopback
               select card.GetIPProperties(),
        ];
        IPInterfaceProperties[] open = [.. networks.Where(network => network.GatewayAddresses.Count > 0)];
        return
        [
            .. from network in open.Length > 0 ? open : networks
               from own in network.UnicastAddresses
               where own.Address.AddressFamily == AddressFamily.InterNetwork
               select own.Address.ToString(),
        ];
    }

    /// <summary>A town stays open for months: each line says when.</summary>
    private static void Tell(string line) => Console.WriteLine($"{DateTimeOffset.UtcNow:u} {line}");

    private static async Task Answer(World world, HttpContext context)
    {
        HttpRequest request = context.Request;
        if (!Uri.TryCreate(request.GetEncodedUrl(), UriKind.Absolute, out Uri? address))
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        byte[]? body = null;
        if (!HttpMethods.IsGet(request.Method))
        {
            using MemoryStream bytes = new();
            try
            {
                await request.Body.CopyToAsync(bytes, context.RequestAborted);
            }
            catch (IOException)
            {
                // It was broken off, or never was one.
                context.Response.StatusCode = StatusCodes.Status400BadRequest;
                return;
            }
            body = bytes.ToArray();
        }
        Reply reply;
        try
        {
            reply = await world.Answer(address, body);
        }
        catch (Exception)
        {
            // The world has told why. Whoever asked must not take anything for done.
            context.Abort();
            return;
        }
        context.Response.StatusCode = reply.Status;
        if (reply.File != null)
        {
            // Without it a game can't tell how much is still to come.
            context.Response.ContentLength = new FileInfo(reply.File).Length;
            await context.Response.SendFileAsync(reply.File, context.RequestAborted);
            return;
        }
        context.Response.ContentLength = reply.Data.Length;
        await context.Response.Body.WriteAsync(reply.Data, context.RequestAborted);
    }
}
