// Logs in, joins the room "meeting", and answers each message it gets there. Prints a line for each event.
globalThis.WebSocket = require("ws");
const SFS2X = require("sfs2x-api");

const client = new SFS2X.SmartFox({ host: "127.0.0.1", port: Number(process.argv[2]), useSSL: false, zone: "car", debug: false });
const on = (event, handle) => client.addEventListener(SFS2X.SFSEvent[event], handle, null);
const say = (...words) => console.log(words.join(" "));

on("CONNECTION", event => {
    say("connected", event.success);
    client.send(new SFS2X.LoginRequest("", "", null, null));
});
on("LOGIN", event => {
    say("login", JSON.parse(event.data.getUtfString("LOGIN_RESULT")).isGuest);
    client.send(new SFS2X.ExtensionRequest("Dtr", new SFS2X.SFSObject()));
});
on("EXTENSION_RESPONSE", event => {
    say("response", event.cmd, event.params.getUtfString("A"));
    client.send(new SFS2X.SetUserVariablesRequest([new SFS2X.SFSUserVariable("D", "green")]));
    client.send(new SFS2X.JoinRoomRequest("meeting"));
});
on("ROOM_JOIN", event => say("joined", event.room.name, event.room.getVariable("v").value, event.room.getUserList().length));
on("USER_VARIABLES_UPDATE", event => say("variables", event.user.name, event.changedVars));
on("OBJECT_MESSAGE", event => {
    say("heard", event.sender.isItMe, event.message.getDouble("x"), event.message.getUtfString("text").length);
    const answer = new SFS2X.SFSObject();
    answer.putDouble("x", event.message.getDouble("x") / 2);
    client.send(new SFS2X.ObjectMessageRequest(answer));
    client.enableLagMonitor(true, 1, 1);
});
let isMeasured = false;
on("PING_PONG", () => {
    // On a busy machine, a second event can arrive before the log-out.
    if (isMeasured) return;
    isMeasured = true;
    say("lag measured");
    client.send(new SFS2X.LogoutRequest());
});
on("LOGOUT", () => {
    say("logged out");
    client.disconnect();
});
on("CONNECTION_LOST", event => {
    say("lost", event.reason);
    process.exit(0);
});
on("LOGIN_ERROR", event => say("login error", event.errorMessage));
on("ROOM_JOIN_ERROR", event => say("join error", event.errorMessage));

client.connect();
