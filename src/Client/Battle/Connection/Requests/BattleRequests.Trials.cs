namespace TolvanBattle;

// Echoes and relays, with which a developer tries a line. What is meant for one player is addressed to the sender.
public static partial class BattleRequests
{
    const string TrialText = "Hello Monkey";

    static byte[] TrialBytes => "Hello World"u8.ToArray();

    extension(IBattleLine line)
    {
        public void SendEchoQ() => line.Send(new EchoQ());

        public void SendStringToAllQ() => line.Send(new StringToAllQ { Text = TrialText });

        public void SendStringToOthersQ() => line.Send(new StringToOthersQ { Text = TrialText });

        public void SendStringToQ() => line.Send(new StringToQ { ToRemoteId = Net.MyRemoteID, Text = TrialText });

        public void SendBinaryToAllQ() => line.Send(new BinaryToAllQ { Data = TrialBytes });

        public void SendBinaryToOthersQ() => line.Send(new BinaryToOthersQ { Data = TrialBytes });

        public void SendBinaryToQ() => line.Send(new BinaryToQ { ToRemoteId = Net.MyRemoteID, Data = TrialBytes });
    }
}
