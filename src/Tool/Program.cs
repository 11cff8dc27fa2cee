using Tool;
using Tool.Commands;

return new CommandLine(new DecodeCommand()).Run(args);
